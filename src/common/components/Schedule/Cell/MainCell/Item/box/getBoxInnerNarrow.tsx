import type { ReactElement } from 'react';
import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import { narrowBoxInner, narrowHours, narrowText } from '../entityItem.css';
import type { BoxItem, BoxRecords, BoxStyles, BoxView } from './BoxItem';
import { formatHours } from './formatHours';
import { getIconElements } from './getIconElements';
import { getNumRows } from './getNumRows';
import { getParents } from './getParents';
import { isPinnedTimeoff } from './isPinnedTimeoff';
import { getClientName } from './parentTexts';
import { SyncMark } from './SyncMark';

/** From the bottom up; with little room the name goes before the project, and that before the client. */
const getInitials = ({ entity }: BoxItem, reduxData: BoxRecords, room: number): string[] => {
  const getShown = (names: (string | undefined)[]) =>
    names.flatMap((name) => (name ? Array.from(name).slice(0, 1) : [])).slice(0, room);

  if (entity.timeoff_id) {
    return getShown([reduxData.timeoffTypes[Number(entity.timeoff_type_id)]?.timeoff_type_name]);
  }
  const { project, phase } = getParents(entity, reduxData);
  const ownName = entity.name || phase?.phase_name;
  const initials = getShown([ownName, project?.project_name, getClientName(project)]).reverse();
  const isNamedAfterPhase = !entity.name && Boolean(ownName);
  // A phase stands below its project, a name above.
  return isNamedAfterPhase ? [...initials.slice(-1), ...initials.slice(0, -1)] : initials;
};

/** What stands in an item's box on one day of the month view. */
export const getBoxInnerNarrow = (
  item: BoxItem,
  reduxData: BoxRecords,
  { color }: BoxStyles,
  { hourHeight }: Pick<BoxView, 'hourHeight'>,
): ReactElement => {
  const { type, entity } = item;
  const isFullDay = Boolean(isFullDayTimeoff(entity));
  const slots = getNumRows(entity, hourHeight) + 1;
  const hasSeveralRows = slots > 1;

  const icons = getIconElements(item, color, null, reduxData.user);
  if (type === 'task' && entity.integration_status === 1) {
    icons.unshift(<SyncMark key="sync" color={color} />);
  }
  const shownIcons = icons.reverse().slice(0, slots - 1);
  const room = slots - shownIcons.length - (isFullDay ? 0 : 1);
  return (
    <div
      className={narrowBoxInner}
      data-more-than-one-row={hasSeveralRows}
      data-single-row={!hasSeveralRows}
      data-full-day={isFullDay}
      data-pinned-timeoff={isPinnedTimeoff(item)}
    >
      {!isFullDay && (
        <div className={narrowHours} data-more-than-one-row={hasSeveralRows}>
          {formatHours(entity, true)}
        </div>
      )}
      {shownIcons}
      {getInitials(item, reduxData, room).map((initial, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two names may begin alike
        <div key={index} className={narrowText}>
          {initial}
        </div>
      ))}
    </div>
  );
};
