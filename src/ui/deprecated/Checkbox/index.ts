export { Checkbox, Checkbox as default } from './Checkbox';
export { CheckboxField } from './CheckboxField';
