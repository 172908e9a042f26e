export { cutDecimalValues as roundToTwoDecimals } from '@/libs/utils/numbers';
export { getAllChangedFields } from '../getAllChangedFields';
export { getErrorMessageFromException } from '../getErrorMessageFromException';
export { projectEditable as isEditableProject } from '../rights';
export {
  formatDateRangeWithYearIfNotCurrent,
  formatDateWithYearIfNotCurrent,
  getDateRangeText,
} from './dateRangeText';
export { formatDate, getDateString } from './formatDate';
export { generateId } from './generateId';
export { getTimeAgo } from './getTimeAgo';
export { measureText } from './measureText';
export { isActive, popupWindow, setTitle, shouldShowActivityByDefault } from './page';
export { fieldsChanged, isEditTheirTask, isPlaceholder } from './predicates';
export { randomColor } from './randomColor';
export { splitUsingBr } from './splitUsingBr';
export { capitalizeEvery, labelify, splitNum } from './texts';
