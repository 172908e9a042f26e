export { default, HOLIDAY_COLOR } from '@/ui/deprecated/DayMarkers/DayDots';
