/*
 * Finds the picture for the mouse pointer of a task edit mode, by a lookup in one constant table.
 */
import { TaskEditMode } from '@/libs/constants/tasks';
import completeCursor from './cursors/cursor-complete.svg';
import deleteCursor from './cursors/cursor-delete.svg';
import insertCursor from './cursors/cursor-insert.svg';
import linkCursor from './cursors/cursor-link.svg';
import logTimeCursor from './cursors/cursor-log-time.svg';
import replaceCursor from './cursors/cursor-replace.svg';
import splitCursor from './cursors/cursor-split.svg';

/**
 * Partial, so a mode may go without an entry; the lookup then gives undefined, and a caller has to
 * be ready for that.
 */
const CURSORS: Partial<Record<TaskEditMode, string>> = {
  [TaskEditMode.INSERT]: insertCursor,
  [TaskEditMode.SPLIT]: splitCursor,
  [TaskEditMode.REPLACE]: replaceCursor,
  [TaskEditMode.COMPLETE]: completeCursor,
  [TaskEditMode.DELETE]: deleteCursor,
  [TaskEditMode.LINK]: linkCursor,
  [TaskEditMode.LOG_TIME]: logTimeCursor,
};

/** The address of the mode's picture; its tip is the top left corner. */
export const getCursor = (mode: TaskEditMode): string | undefined => CURSORS[mode];
