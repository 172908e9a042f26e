export { ColorPicker } from './ColorPicker';
export { default as ColorPickerDropdown } from './ColorPickerDropdown';
export { ColorPickerInput } from './ColorPickerInput';
export { ColorPickerMenu } from './ColorPickerMenu';
export { ColorPickerSwatch, ColorPickerSwatch as ColorTrigger } from './ColorPickerSwatch';
