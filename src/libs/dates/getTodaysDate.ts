import type { DateText } from '../types/dateText';
import { formatToTavroDate } from './dateText';

/** By the machine's clock at this moment; the page's own today is that of `todayManager`. */
export const getTodaysDate = (): DateText => formatToTavroDate(new Date());
