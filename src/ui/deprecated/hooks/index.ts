export { useDragTooltipWarning } from './useDragTooltipWarning';
export { useOnClickOutside } from './useOnClickOutside';
