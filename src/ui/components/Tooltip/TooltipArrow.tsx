import { Tooltip } from 'radix-ui';
import { TooltipArrowIcon } from './TooltipArrowIcon';
import { arrowBackground, arrowOutline } from './tooltip.css';

// Takes none of the attributes that the primitive means for a drawing of its own.
const Layers = () => (
  <>
    <TooltipArrowIcon className={arrowOutline} />
    <TooltipArrowIcon className={arrowBackground} />
  </>
);

export const TooltipArrow = () => (
  <Tooltip.Arrow asChild width={13} height={10}>
    <Layers />
  </Tooltip.Arrow>
);
