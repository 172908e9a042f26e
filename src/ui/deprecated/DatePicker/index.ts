export { DatePicker } from './DatePicker';
export { TimePicker } from './TimePicker';
