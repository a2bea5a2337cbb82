export { DeviceUtility, type DeviceInfo } from '../../services/DeviceUtility';
