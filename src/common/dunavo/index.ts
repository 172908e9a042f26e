export { useScheduleContext } from './ScheduleContext';
export { ScheduleContextProvider } from './ScheduleContextProvider';
export { BASE_SCROLL_OFFSET_WEEKS } from './view/useColumnWindow';
export { DAY_WIDTH } from './view/viewPreferences';
