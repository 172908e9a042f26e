/*
 * Dresses the older TextTooltip in this folder's look, with the variant's classes, its own arrow
 * and a default distance, and passes everything else through.
 */
import {
  DEFAULT_DELAY,
  TextTooltip,
  type TextTooltipProps,
} from '@/ui/deprecated/Tooltip/TextTooltip';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { TooltipArrow } from './TooltipArrow';
import type { TooltipVariant } from './TooltipVariants';
import { tooltip } from './tooltip.css';

const DEFAULT_DISTANCE = 4;

/**
 * Callers can't pass arrowContent, since the arrow is fixed here to match the box.
 */
type Props = Omit<TextTooltipProps, 'arrowContent'> & { variant?: TooltipVariant };

export const Tooltip = ({
  children,
  className,
  delay = DEFAULT_DELAY,
  distance = DEFAULT_DISTANCE,
  variant,
  ...rest
}: Props) => (
  <TextTooltip
    {...rest}
    className={joinClasses(tooltip({ color: variant }), className)}
    delay={delay}
    distance={distance}
    arrowContent={<TooltipArrow />}
  >
    {children}
  </TextTooltip>
);
