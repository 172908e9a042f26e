export { DateLockIndicator } from '@/ui/deprecated/DayMarkers/DateLockIndicator';
