export { ActiveElementContext } from './ActiveElementContext';
export { BottomHoverTooltip } from './BottomHoverTooltip';
export { Popover } from './Popover';
export { DEFAULT_DELAY, TextTooltip } from './TextTooltip';
export { TooltipProvider } from './TooltipProvider';
export { TooltipWithHintAndMenu } from './TooltipWithHintAndMenu';
export { TooltipWithWarning } from './TooltipWithWarning';
