export { default } from '@/ui/deprecated/DayMarkers/LockIndicator';
