export { bemCx } from '@/ui/deprecated/DateRangePicker/calendar/bemCx';
export { DateRangePickerBemMixin } from '@/ui/deprecated/DateRangePicker/calendar/DateRangePickerBemMixin';
export { lightenDarkenColor } from '@/ui/deprecated/DateRangePicker/calendar/lightenDarkenColor';
export {
  areMomentRangesEqual,
  isMomentRange,
} from '@/ui/deprecated/DateRangePicker/calendar/momentRanges';
export { PureRenderMixin } from '@/ui/deprecated/DateRangePicker/calendar/PureRenderMixin';
export { shallowEqual } from '@/ui/deprecated/DateRangePicker/calendar/shallowEqual';
