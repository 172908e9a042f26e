export { CalendarDate } from '@/ui/deprecated/DateRangePicker/calendar/CalendarDate';
export {
  CalendarDatePeriod,
  CalendarHighlight,
  CalendarSelection,
} from '@/ui/deprecated/DateRangePicker/calendar/CalendarMarkers';
export { CalendarMonth } from '@/ui/deprecated/DateRangePicker/calendar/CalendarMonth';
