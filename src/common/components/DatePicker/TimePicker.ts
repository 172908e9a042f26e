export { default } from '@/ui/deprecated/DatePicker/TimePicker';
