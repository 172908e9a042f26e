export { Hr as default } from './Hr';
