/*
 * Draws an empty box over the days or hours an item would take. getDimensions turns the item's
 * cell units into a place, and useItemBox gets the element through `setBox`. An item whose entity
 * has a parent task also gets a link arrow, once useLinkArrowCurve yields a curve.
 */
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { PlaceholderItemProps as SwitchProps } from '../ItemProps';
import { getLinkArrowColor, type LinkColors } from './getLinkArrowColor';
import { getDimensions } from './helpers/getDimensions';
import LinkArrow from './LinkArrow';
import type { LinkActions } from './LinkedLayer';
import { placeHolderItemBox } from './placeholderItem.css';
import { useItemBox } from './useItemBox';
import { useLinkArrowCurve } from './useLinkArrowCurve';

type PlaceholderItemProps = Omit<SwitchProps, 'actions' | 'reduxData'> & {
  actions: LinkActions;
  reduxData?: LinkColors;
};

/** The days that are being selected, or the place where a dragged item would land. */
export const PlaceholderItem = ({
  item,
  dayWidth,
  hourHeight,
  fullDay,
  suvSingleDay,
  cells,
  actions,
  reduxData,
  linkedArrowTargetRef,
  wrapperRef,
  row,
}: PlaceholderItemProps) => {
  const { setBox } = useItemBox(item);
  const curve = useLinkArrowCurve(cells, item, linkedArrowTargetRef, wrapperRef, row);
  // The wider type lets the field be read from entities that don't declare it, such as a selection
  // with nothing but dates.
  const { parent_task_id }: ScheduleEntity = item.entity;
  const dimensions = getDimensions(item, dayWidth, hourHeight, suvSingleDay);

  // The radius comes after the spread, so a full-day box has square corners whatever getDimensions
  // returns. The arrow is a preview and can't be removed from here.
  return (
    <div
      ref={setBox}
      className={`ItemWrapper ${placeHolderItemBox}`}
      data-is-start={item.isStart}
      data-is-end={item.isEnd}
      style={fullDay ? { ...dimensions, borderRadius: 0 } : dimensions}
    >
      {parent_task_id && curve && (
        <LinkArrow
          {...curve}
          actions={actions}
          item={item}
          linkedArrowTargetRef={linkedArrowTargetRef}
          color={getLinkArrowColor(reduxData, item)}
          opacity={1}
          allowRemove={false}
        />
      )}
    </div>
  );
};
