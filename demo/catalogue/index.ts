export { tinySeed as seed } from '../tinySeed';
