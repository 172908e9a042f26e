export { TooltipProvider } from '@/ui/deprecated/Tooltip/TooltipProvider';
export { Tooltip } from './Tooltip';
export { TooltipExplainerContent } from './TooltipExplainerContent';
export { TooltipVariants } from './TooltipVariants';
