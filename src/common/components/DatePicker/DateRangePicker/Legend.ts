export { Legend } from '@/ui/deprecated/DateRangePicker/calendar/Legend';
