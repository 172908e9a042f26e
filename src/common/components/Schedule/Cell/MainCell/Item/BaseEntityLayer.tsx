import type { ComponentProps, CSSProperties, MouseEventHandler, ReactNode, Ref } from 'react';
import { TextTooltip, type TextTooltipProps } from '@/ui/deprecated/Tooltip/TextTooltip';
import { TooltipWithWarning } from '@/ui/deprecated/Tooltip/TooltipWithWarning';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { baseLayer } from './item.css';

type Look = {
  /** Rounds the ends that the entity has in this cell. */
  rounded?: boolean;
  isStart?: boolean;
  isEnd?: boolean;
  /** Else the layer is white. */
  transparent?: boolean;
  type?: 'base' | 'ghost';
  className?: string;
};

export type BaseEntityLayerProps = Look & {
  ref?: Ref<HTMLDivElement>;
  children?: ReactNode;
  /** Position and size. */
  style?: CSSProperties;
  /** The item's key. */
  'data-tavroid'?: string;
  onClick?: MouseEventHandler<HTMLDivElement>;
  onMouseDown?: MouseEventHandler<HTMLDivElement>;
  tooltipProps?: Omit<TextTooltipProps, 'children'>;
  /** Goes before `tooltipProps`. */
  tooltipWithWarningProps?: Omit<ComponentProps<typeof TooltipWithWarning>, 'children'>;
};

const getRoundedEnds = ({ rounded, isStart, isEnd }: Look) => {
  if (!rounded) return 'none';
  if (isStart) return isEnd ? 'both' : 'start';
  return isEnd ? 'end' : 'none';
};

export const getBaseEntityLayerClassName = (look: Look) =>
  joinClasses(
    baseLayer({
      rounded: getRoundedEnds(look),
      background: look.transparent ? 'transparent' : 'white',
      type: look.type,
    }),
    look.className,
  );

/** From top to bottom for the keyboard and for who listens, where the cell asks for it. */
const withReadingOrder = (style?: CSSProperties): CSSProperties | undefined =>
  typeof style?.top === 'number' ? { ...style, readingOrder: `${Math.round(style.top)}` } : style;

/** What every drawn entity of the schedule lies on. */
export const BaseEntityLayer = ({
  ref,
  children,
  style,
  'data-tavroid': tavroId,
  onClick,
  onMouseDown,
  tooltipProps,
  tooltipWithWarningProps,
  ...look
}: BaseEntityLayerProps) => {
  const layer = (
    // biome-ignore lint/a11y/noStaticElementInteractions: only hears of presses on its content
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      ref={ref}
      className={getBaseEntityLayerClassName(look)}
      style={withReadingOrder(style)}
      data-tavroid={tavroId}
      onClick={onClick}
      onMouseDown={onMouseDown}
    >
      {children}
    </div>
  );

  if (tooltipWithWarningProps) {
    return <TooltipWithWarning {...tooltipWithWarningProps}>{layer}</TooltipWithWarning>;
  }
  if (tooltipProps) return <TextTooltip {...tooltipProps}>{layer}</TextTooltip>;
  return layer;
};
