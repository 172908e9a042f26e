import type { EditHandlers } from '../../../types/reducer';
import { dragEntity } from './drag/dragEntity';
import { dragEntityStop } from './drag/dragEntityStop';
import { dragMilestone } from './drag/dragMilestone';
import { dragSort, leavePassedItems } from './drag/dragSort';
import { hasCalendarDays } from './hasCalendarDays';
import { linkConfirm, linkDelete } from './links';
import { resizeEntityHorizontal } from './resize/resizeEntityHorizontal';
import { resizeEntityStop } from './resize/resizeEntityStop';
import { resizeEntityVertical } from './resize/resizeEntityVertical';
import { removeSelection, setSelection } from './selection';
import { split } from './split/split';
import { splitConfirm } from './split/splitConfirm';

/** What carries out each gesture of the grid. */
export const editHandlers: EditHandlers = {
  SET_SELECTION: setSelection,
  REMOVE_SELECTION: removeSelection,
  DRAG_ENTITY: (props, state, action) => {
    const [item, ...others] = action.items;
    const isBar = item && others.length === 0 && hasCalendarDays(item.type);
    const next = (isBar ? dragMilestone : dragEntity)(props, state, action);
    return item ? leavePassedItems(props, next, item) : next;
  },
  DRAG_ENTITY_STOP: dragEntityStop,
  DRAG_SORT: dragSort,
  RESIZE_ENTITY_VERTICAL: resizeEntityVertical,
  RESIZE_ENTITY_HORIZONTAL: resizeEntityHorizontal,
  RESIZE_ENTITY_STOP: resizeEntityStop,
  SPLIT: split,
  SPLIT_CONFIRM: splitConfirm,
  LINK_CONFIRM: linkConfirm,
  LINK_DELETE: linkDelete,
};
