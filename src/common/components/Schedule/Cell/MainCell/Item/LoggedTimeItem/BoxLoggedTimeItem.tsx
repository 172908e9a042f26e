/*
 * Draws a logged-time entry as a coloured box and turns pointer events on it into schedule
 * actions. The same content, with the log form for an offered task, fills both the box and the
 * picture that follows a drag. Entering the box reports the item as hovered and prefetches task
 * metas for its project. A press with the main button measures the box and hands a drag record,
 * with the caller's callbacks, to setDragItem.
 */
import type { MouseEvent } from 'react';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { useTaskMetasPrefetch } from '@/common/lib/hooks/useTaskMetasPrefetch';
import { getCompanyPrefs } from '@/common/selectors/companyPrefs';
import { useAppSelectorStrict } from '@/common/store';
import { noop } from '@/libs/utils/noop';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import type { ItemDrag, ScheduleActions } from '../../../../types/ScheduleActions';
import { BoxPicture } from '../BoxPicture';
import type { BoxUser } from '../box/BoxItem';
import { getBoxInnerRegular } from '../box/getBoxInnerRegular';
import { entityItemBox } from '../entityItem.css';
import { getDimensions } from '../helpers/getDimensions';
import { isFormControl } from '../helpers/isFormControl';
import { type StyledBoxProps, useBoxStyles } from '../useBoxStyles';
import { useItemBox } from '../useItemBox';
import { LogForm } from './LogForm';

/** What the drag picture tells the item that it was made for. */
export type DragCallbacks = Pick<ItemDrag, 'onItemDragChange' | 'onItemDragError' | 'onItemClick'>;

export type BoxLoggedTimeItemProps = DragCallbacks &
  StyledBoxProps<CellItemOf<'loggedTime'>> & {
    actions: Pick<ScheduleActions, 'trackHoveredItem' | 'setDragItem' | 'logTime'>;
    dayWidth: number;
    hourHeight: number;
    isEditable: boolean;
    /** Offered tasks can be logged in their boxes. */
    logMyTimeView?: boolean;
    suvSingleDay?: string | null;
    user: Pick<BoxUser, 'prefs'>;
  };

/** The coloured box of logged time, which tells of the pointer over it and of presses. */
export const BoxLoggedTimeItem = (props: BoxLoggedTimeItemProps) => {
  const { actions, dayWidth, hourHeight, item, isEditable, logMyTimeView } = props;
  const { reduxData, suvSingleDay, user } = props;
  const { onItemDragChange = noop, onItemDragError = noop, onItemClick = noop } = props;
  const companyPrefs = useAppSelectorStrict(getCompanyPrefs);
  const { prefetchTaskMetas } = useTaskMetasPrefetch();
  const styles = useBoxStyles(props);
  const { boxRef, setBox } = useItemBox(item);

  // Used twice, in the box and in the drag picture. React keeps separate state for the two places,
  // so a form in the picture starts from the item's hours, not from what was typed in the box.
  const content = (
    <>
      {getBoxInnerRegular(item, reduxData, companyPrefs, styles, props)}
      {item.isTaskReference && logMyTimeView && (
        <LogForm
          item={item}
          isEditable={isEditable}
          actions={actions}
          user={user}
          background={styles.backgroundColor}
        />
      )}
    </>
  );

  const enter = () => {
    actions.trackHoveredItem(item);
    prefetchTaskMetas(item.entity.project_id);
  };

  const press = (event: MouseEvent) => {
    // Comes before the checks below, so that a press on a form control or with another button
    // doesn't reach the cell either.
    event.stopPropagation();
    const { button, target, clientX, clientY } = event;
    const box = boxRef.current;
    // Presses on the item's tooltip come here too.
    if (button !== 0 || isFormControl(target) || !box?.contains(target as Node)) return;

    const { left, top, height } = box.getBoundingClientRect();
    // The picture takes its height from the item's hours and the cell's measures, while the record
    // carries the height measured on screen. The width is dayWidth in both.
    const dimensions = getDimensions(item, dayWidth, hourHeight, suvSingleDay);
    // The record has shiftKey false even if Shift is held during the press.
    actions.setDragItem({
      item,
      element: (
        <BoxPicture rounded styles={styles} width={dayWidth} height={dimensions.height}>
          {content}
        </BoxPicture>
      ),
      clientX,
      clientY,
      offsetX: left,
      offsetY: top,
      width: dayWidth,
      height,
      shiftKey: false,
      onItemDragChange,
      onItemDragError,
      onItemClick,
    });
  };

  const click = (event: MouseEvent) => {
    // Clicks on form controls keep their default, since preventing it would stop the Log button
    // from submitting the form.
    if (!isFormControl(event.target)) preventDefaultAndStopPropagation(event);
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the schedule has hotkeys of its own
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      ref={setBox}
      className={entityItemBox}
      data-rounded
      data-is-start={Boolean(item.isStart)}
      data-is-end={Boolean(item.isEnd)}
      style={styles}
      onMouseEnter={enter}
      onMouseDown={press}
      onClick={click}
    >
      {content}
    </div>
  );
};
