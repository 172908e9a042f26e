import { useSyncExternalStore } from 'react';
import { todayManager } from '../dates/todayManager';
import type { DateText } from '../types/dateText';

const read = () => todayManager.getToday();

/** The page's today; whoever draws it draws anew when the day turns. */
export const useToday = (): DateText => useSyncExternalStore(todayManager.subscribe, read);
