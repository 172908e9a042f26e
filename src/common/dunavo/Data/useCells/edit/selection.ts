/*
 * Keeps one selected range at most, with its entity in maps.selection and its cells in
 * bimaps.selection, both under SELECTION_ID. The two have to change together, and the cells they
 * name are then refreshed. A handler that changes nothing returns the very state it was given.
 */
import { MAX_DAYS } from '@/libs/timeRange/timeRangeLimits';
import type { EntityMap } from '../../../types/entities';
import type { EditHandler } from '../../../types/reducer';
import { SELECTION_ID } from '../keys/selectionId';
import { place } from './place';
import { refreshCells } from './refreshCells';
import { whileEmployed } from './whileEmployed';

/** Draws the range that is being selected; on a person's row it begins and ends on work days. */
export const setSelection: EditHandler<'SET_SELECTION'> = (props, state, { rowId, entity }) => {
  const { cellHelpers, dates, maps } = props;
  const { cells } = state;
  const { findWorkDay } = cellHelpers;
  const former = maps.selection[SELECTION_ID];

  if (entity.people_id && rowId) {
    // The start is sought forwards and the end backwards: with the weekend off, Saturday to
    // Wednesday becomes Monday to Wednesday.
    const span = whileEmployed(() => ({
      start_date: findWorkDay(cells, rowId, entity.start_date, 'R'),
      end_date: findWorkDay(cells, rowId, entity.end_date, 'L'),
    }));
    if (!span) return state;
    Object.assign(entity, span);
  }
  const { start_date, end_date } = entity;
  if (former?.start_date === start_date && former.end_date === end_date) return state;
  // A time range pulled past the limit stays at its former dates; the first one drawn has none to
  // fall back on.
  if (former && entity.time_range_id && dates.diffDays(start_date, end_date) > MAX_DAYS) {
    entity.start_date = former.start_date;
    entity.end_date = former.end_date;
  }

  const keys = place(props, 'selection', SELECTION_ID, entity);
  const map: EntityMap = maps.selection;
  map[SELECTION_ID] = entity;
  refreshCells(props, cells, keys);
  return { ...state };
};

export const removeSelection: EditHandler<'REMOVE_SELECTION'> = (props, state) => {
  const { bimaps, maps } = props;
  if (!maps.selection[SELECTION_ID]) return state;
  delete maps.selection[SELECTION_ID];
  refreshCells(props, state.cells, bimaps.selection.delete(SELECTION_ID));
  return { ...state };
};
