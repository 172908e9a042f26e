export { OutsideHandler as default } from './OutsideHandler';
