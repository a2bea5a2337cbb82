export { default } from '../../component/UI/page/PlannedScreen';
