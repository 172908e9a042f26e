export {
  DateRangePickerWithInput,
  DateRangePickerWithInput as DateRangePicker,
  DateRangePickerWithInput as default,
} from './DateRangePickerWithInput';
export { DateRangePickerWrapper } from './DateRangePickerWrapper';
export { getNextPrevRange } from './getNextPrevRange';
export { IconButton } from './IconButton';
export { PaginationArrow } from './PaginationArrow';
export { rangeOpts } from './rangeOpts';
