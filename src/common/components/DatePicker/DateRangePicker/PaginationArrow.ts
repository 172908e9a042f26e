export { PaginationArrow } from '@/ui/deprecated/DateRangePicker/calendar/PaginationArrow';
