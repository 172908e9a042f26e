export { ToggleButton } from './ToggleButton';
export { ToggleGroup } from './ToggleGroup';
export { ToggleGroupContext } from './ToggleGroupContext';
