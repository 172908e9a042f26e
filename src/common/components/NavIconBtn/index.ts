export { NavIconBtn } from './NavIconBtn';
