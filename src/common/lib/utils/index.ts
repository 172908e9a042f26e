export { formatDate, getDateString } from '@/libs/dates/formatDate';
export {
  formatDateRangeWithYearIfNotCurrent,
  formatDateWithYearIfNotCurrent,
  getDateRangeText,
} from '@/libs/dates/getDateRangeText';
export { getTimeAgo } from '@/libs/dates/getTimeAgo';
export { cutDecimalValues as roundToTwoDecimals } from '@/libs/utils/numbers';
export { isEditTheirTask } from '../acl/isEditTheirTask';
export { fieldsChanged, getAllChangedFields } from '../getAllChangedFields';
export { getErrorMessageFromException } from '../getErrorMessageFromException';
export { isPlaceholder } from '../people/isPlaceholder';
export { projectEditable as isEditableProject } from '../rights';
export { generateId } from './generateId';
export { measureText } from './measureText';
export { isActive, popupWindow, setTitle, shouldShowActivityByDefault } from './page';
export { randomColor } from './randomColor';
export { splitUsingBr } from './splitUsingBr';
export { capitalizeEvery, labelify, splitNum } from './texts';
