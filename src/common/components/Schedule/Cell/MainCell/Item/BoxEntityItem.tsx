import type { MouseEvent } from 'react';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { useTaskMetasPrefetch } from '@/common/lib/hooks/useTaskMetasPrefetch';
import { getCompanyPrefs } from '@/common/selectors/companyPrefs';
import { useAppSelectorStrict } from '@/common/store';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import { BoxPicture } from './BoxPicture';
import { getBoxInner } from './box/getBoxInner';
import { entityItemBox } from './entityItem.css';
import type { Dimensions } from './helpers';
import { type StyledBoxProps, useBoxStyles } from './useBoxStyles';
import { useItemBox } from './useItemBox';

export type TaskOrTimeoffItem = CellItemOf<'task'> | CellItemOf<'timeoff'>;

export type BoxEntityItemProps = StyledBoxProps<TaskOrTimeoffItem> & {
  actions: Pick<ScheduleActions, 'trackHoveredItem' | 'setDragItem'>;
  dayWidth: number;
  dimensions: Dimensions;
  hourHeight: number;
  rounded: boolean;
};

const MAX_PICTURE_DAYS = 5;

const getPictureWidth = ({ entity }: TaskOrTimeoffItem, dayWidth: number) =>
  dayWidth * Math.min(entity.length || 1, MAX_PICTURE_DAYS) - 7;

/** The coloured box of a task or time off, which tells of the pointer over it and of presses. */
export const BoxEntityItem = (props: BoxEntityItemProps) => {
  const { actions, dayWidth, dimensions, item, reduxData, rounded } = props;
  const companyPrefs = useAppSelectorStrict(getCompanyPrefs);
  const { prefetchTaskMetas } = useTaskMetasPrefetch();
  const styles = useBoxStyles(props);
  const { boxRef, setBox } = useItemBox(item);

  const getInner = (width: number) =>
    getBoxInner(dayWidth, width, item, reduxData, companyPrefs, styles, props);

  // React's own event of entering is lost when what the pointer was on before has gone.
  const enter = ({ currentTarget, relatedTarget }: MouseEvent) => {
    if (relatedTarget instanceof Node && currentTarget.contains(relatedTarget)) return;
    actions.trackHoveredItem(item);
    if (item.type === 'task') prefetchTaskMetas(item.entity.project_id);
  };

  const press = (event: MouseEvent) => {
    event.stopPropagation();
    const box = boxRef.current;
    // Presses on the item's tooltip come here too.
    if (event.button !== 0 || !box?.contains(event.target as Node)) return;

    const { left, top, height } = box.getBoundingClientRect();
    const width = getPictureWidth(item, dayWidth);
    actions.setDragItem({
      item,
      element: (
        <BoxPicture width={width} rounded={rounded} styles={styles} height={dimensions.height}>
          {getInner(width)}
        </BoxPicture>
      ),
      clientX: event.clientX,
      clientY: event.clientY,
      offsetX: left,
      offsetY: top,
      shiftKey: event.shiftKey,
      width,
      height,
    });
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the schedule has hotkeys of its own
    // biome-ignore lint/a11y/useKeyWithMouseEvents: as above
    <div
      ref={setBox}
      className={entityItemBox}
      data-rounded={rounded}
      data-is-start={Boolean(item.isStart)}
      data-is-end={Boolean(item.isEnd)}
      style={styles}
      onMouseOver={enter}
      onMouseLeave={() => actions.trackHoveredItem(null)}
      onMouseDown={press}
    >
      {getInner(item.w)}
    </div>
  );
};
