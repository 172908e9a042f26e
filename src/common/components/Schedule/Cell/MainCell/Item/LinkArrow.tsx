import type { RefObject, SyntheticEvent } from 'react';
import { createPortal } from 'react-dom';
import type { CellItem } from '@/common/dunavo/types/cell';
import { legacyColors } from '@/libs/theme/legacyColors';
import { stopPropagation } from '@/libs/web/events';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import { linkArrow, linkArrowCircle, linkArrowPath, removeIcon } from './linkArrow.css';
import type { LinkArrowCurve } from './useLinkArrowCurve';

type LinkArrowProps = LinkArrowCurve & {
  actions: Pick<ScheduleActions, 'linkDelete' | 'linkInfo'>;
  /** The child. */
  item: CellItem;
  color: string;
  opacity: number;
  linkedArrowTargetRef?: RefObject<Element | null>;
  allowRemove?: boolean;
};

const CROSS =
  'M7.7 6.3 12 10.6l4.3-4.3 1.4 1.4-4.3 4.3 4.3 4.3-1.4 1.4-4.3-4.3-4.3 4.3-1.4-1.4 4.3-4.3-4.3-4.3z';

/** The line of a link, with the button that takes it away under the pointer. */
const LinkArrow = ({
  actions,
  item,
  color,
  opacity,
  linkedArrowTargetRef,
  allowRemove,
  path,
  arrowPath,
  midpoint,
}: LinkArrowProps) => {
  const surface = linkedArrowTargetRef?.current;
  if (!surface) return null;
  const { x, y } = midpoint;

  const remove = (event: SyntheticEvent) => {
    event.stopPropagation();
    actions.linkDelete(item);
  };

  return createPortal(
    // biome-ignore lint/a11y/noStaticElementInteractions: for the item that holds it, the line is elsewhere
    <g
      className={linkArrow}
      pointerEvents={actions.linkInfo?.base ? 'none' : 'auto'}
      onMouseDown={stopPropagation}
      onPointerMove={stopPropagation}
    >
      <path
        className={linkArrowPath}
        d={path}
        stroke={color}
        strokeOpacity={opacity}
        strokeWidth={1}
        fill="none"
      />
      <path className={linkArrowPath} d={path} stroke="transparent" strokeWidth={20} fill="none" />
      <path className={linkArrowPath} d={arrowPath} fill={color} fillOpacity={opacity} />
      {allowRemove && (
        <g transform={`translate(${x}, ${y})`}>
          {/* biome-ignore lint/a11y/noStaticElementInteractions: the task's form unlinks it too */}
          <circle
            className={linkArrowCircle}
            r={8}
            fill={legacyColors.charcoalGrey}
            onMouseDown={stopPropagation}
            onClick={remove}
          />
          <path className={removeIcon} d={CROSS} fill="white" fillRule="evenodd" />
        </g>
      )}
    </g>,
    surface,
  );
};

export default LinkArrow;
