export { DateRangePicker as default } from '@/ui/deprecated/DateRangePicker/calendar/DateRangePicker';
