export { PillToggle } from './PillToggle';
export { TextToggle } from './TextToggle';
export { TextToggleStyles } from './TextToggleStyles';
