import type { CellStore } from '../../../types/engine';
import type {
  CellsState,
  EditActionOf,
  EditHandler,
  EditType,
  ReducerProps,
} from '../../../types/reducer';
import { editHandlers } from './editHandlers';

type AnyEdit = { [Type in EditType]: EditActionOf<Type> }[EditType];

/** After one of these, the pointer still holds what it has taken. */
const STEPS: ReadonlySet<EditType> = new Set([
  'DRAG_ENTITY',
  'RESIZE_ENTITY_HORIZONTAL',
  'RESIZE_ENTITY_VERTICAL',
  'SPLIT',
]);

/** Of the gesture under way, the last step that has changed something. */
const lastSteps = new WeakMap<CellStore, AnyEdit>();

export const carryOut = <Type extends EditType>(
  props: ReducerProps,
  state: CellsState,
  action: EditActionOf<Type>,
): CellsState => {
  const handler: EditHandler<Type> | undefined = editHandlers[action.type];
  if (!handler) throw new Error(`Unhandled action type [${action.type}]`);
  // It comes on top of a step.
  if (action.type === 'DRAG_SORT') return handler(props, state, action);

  const { cells } = state;
  const lastStep = lastSteps.get(cells);
  // One that fails isn't tried again.
  lastSteps.delete(cells);
  const next = handler(props, state, action);
  const edit = action as AnyEdit;
  const isHeld = STEPS.has(edit.type) && !(edit.type === 'SPLIT' && !edit.day);
  const step = next === state ? lastStep : edit;
  if (isHeld && step) lastSteps.set(cells, step);
  return next;
};

/** Records have been loaded: what the pointer does to them holds for the newest ones, too. */
export const repeatStep = (props: ReducerProps, state: CellsState): CellsState => {
  const step = lastSteps.get(state.cells);
  return step ? carryOut(props, state, step) : state;
};
