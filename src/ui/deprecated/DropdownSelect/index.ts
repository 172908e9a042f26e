export { DropdownSelect } from './DropdownSelect';
