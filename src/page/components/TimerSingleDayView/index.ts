export { extractSingleDayItems } from './extractSingleDayItems';
export { FocusedTimerDrawer } from './FocusedTimerDrawer';
export { FocusedTimerPreview, getCurrentHours, getSuggestedHours } from './FocusedTimerPreview';
export { getContent } from './getContent';
export { NoTimerPreview } from './NoTimerPreview';
export { TimerSingleDayView } from './TimerSingleDayView';
