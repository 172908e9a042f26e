export { getNumberSeparators } from '../separators';
