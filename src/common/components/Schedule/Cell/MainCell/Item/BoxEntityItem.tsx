import { type MouseEvent, useCallback, useMemo, useRef } from 'react';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { useCellStyles } from '@/common/lib/cellStylesManager/hooks/useCellStyles';
import {
  getCellStylesConfig,
  type StyledRecords,
} from '@/common/lib/cellStylesManager/utils/getCellStylesConfig';
import { useTaskMetasPrefetch } from '@/common/lib/hooks/useTaskMetasPrefetch';
import { getCompanyPrefs } from '@/common/selectors/companyPrefs';
import { useAppSelectorStrict } from '@/common/store';
import type { ScheduleActions } from '../../../types/ScheduleActions';
import { BaseEntityLayer } from './BaseEntityLayer';
import type { BoxRecords } from './box/BoxItem';
import { getBoxInner } from './box/getBoxInner';
import { entityItemBox } from './entityItem.css';
import type { Dimensions } from './helpers';

export type TaskOrTimeoffItem = CellItemOf<'task'> | CellItemOf<'timeoff'>;

export type BoxEntityItemProps = {
  actions: Pick<
    ScheduleActions,
    | 'actionMode'
    | 'linkInfo'
    | 'getOverrideCursor'
    | 'isItemSelected'
    | 'trackHoveredItem'
    | 'setDragItem'
  >;
  dayWidth: number;
  dimensions: Dimensions;
  hourHeight: number;
  item: TaskOrTimeoffItem;
  printMode?: boolean;
  reduxData: StyledRecords & BoxRecords;
  rounded: boolean;
};

const MAX_PICTURE_DAYS = 5;

const getPictureWidth = ({ entity }: TaskOrTimeoffItem, dayWidth: number) =>
  dayWidth * Math.min(entity.length || 1, MAX_PICTURE_DAYS) - 7;

const getPictureShadow = () => (window as { TASK_DRAG_SHADOW?: string }).TASK_DRAG_SHADOW;

/** The coloured box of a task or time off, which tells of the pointer over it and of presses. */
export const BoxEntityItem = (props: BoxEntityItemProps) => {
  const { actions, dayWidth, dimensions, item, printMode = false, reduxData, rounded } = props;
  const companyPrefs = useAppSelectorStrict(getCompanyPrefs);
  const { prefetchTaskMetas } = useTaskMetasPrefetch();
  const { color, config } = useMemo(
    () => getCellStylesConfig(item, reduxData, actions, printMode),
    [item, reduxData, actions, printMode],
  );
  const styles = useCellStyles(item, color, config);
  const boxRef = useRef<HTMLDivElement>(null);

  const setBox = useCallback(
    (box: HTMLDivElement) => {
      boxRef.current = box;
      item._boxRef = box;
      return () => {
        boxRef.current = null;
        if (item._boxRef === box) item._boxRef = undefined;
      };
    },
    [item],
  );

  const getInner = (width: number) =>
    getBoxInner(dayWidth, width, item, reduxData, companyPrefs, styles, props);

  const getPicture = (width: number) => {
    const { height } = dimensions;
    const layerStyle = { width, height, boxShadow: getPictureShadow() };
    return (
      <BaseEntityLayer rounded={rounded} isStart isEnd style={layerStyle}>
        <div
          className={entityItemBox}
          data-rounded={rounded}
          data-is-start
          data-is-end
          style={styles}
        >
          {getInner(width)}
        </div>
      </BaseEntityLayer>
    );
  };

  const enter = () => {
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
      element: getPicture(width),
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
    <div
      ref={setBox}
      className={entityItemBox}
      data-rounded={rounded}
      data-is-start={Boolean(item.isStart)}
      data-is-end={Boolean(item.isEnd)}
      style={styles}
      onMouseEnter={enter}
      onMouseLeave={() => actions.trackHoveredItem(null)}
      onMouseDown={press}
    >
      {getInner(item.w)}
    </div>
  );
};
