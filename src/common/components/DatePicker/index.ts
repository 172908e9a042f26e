export { DateInputContainer } from '@/ui/deprecated/DatePicker/DateInputContainer';
export { DatePicker } from '@/ui/deprecated/DatePicker/DatePicker';
export { InputHandler } from '@/ui/deprecated/DatePicker/InputHandler';
export { inputStyles } from '@/ui/deprecated/DatePicker/inputStyles';
export { KeyHandler } from '@/ui/deprecated/DatePicker/KeyHandler';
export { TimePicker } from '@/ui/deprecated/DatePicker/TimePicker';
export { TAVRO_MAX_YEAR, TAVRO_MIN_YEAR } from '@/ui/deprecated/DateRangePicker/typedDates';
