export { Arrow } from './Arrow';
export { Border } from './Border';
export { ProjectRowDates } from './ProjectRowDates';
export { ProjectRowStickyDates, type VisibleDates } from './ProjectRowStickyDates';
export { StickyDateLeft, StickyDateRight } from './StickyDate';
export { shouldShowEndDateSeparately } from './shouldShowEndDateSeparately';
export { useProjectRowDates } from './useProjectRowDates';
