export { default } from './MainCell';
