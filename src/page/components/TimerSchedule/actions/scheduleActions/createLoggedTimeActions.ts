import type { Cell, CellItem, CellItemOf } from '@/common/dunavo/types/cell';
import type { EntityId } from '@/common/dunavo/types/entities';
import { deepCopy } from '@/common/dunavo/util/deepCopy';
import { TaskEditMode } from '@/libs/constants/tasks';
import { noop } from '@/libs/utils/noop';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { PersistChanges } from '../ScheduleEdit';
import type { ScheduleRequests } from '../ScheduleRequests';
import type { ItemRules } from './createItemRules';
import { toChange } from './toChange';

type LoggedTimeItem = CellItemOf<'loggedTime'>;

const isSuggestion = ({ type, entity }: CellItem): boolean =>
  type === 'loggedTime' && Boolean(entity.isTaskReference);

/** These stay on the day until the service has answered. */
const suggestionsBeingLogged = new Set<EntityId>();

export const createLoggedTimeActions = (
  { actionMode, cells }: Pick<ScheduleActionsProps, 'actionMode' | 'cells'>,
  { isItemEditable }: Pick<ItemRules, 'isItemEditable'>,
  { showLogTimeModal }: Pick<ScheduleRequests, 'showLogTimeModal'>,
  persistChanges: PersistChanges,
) => {
  const logTime = async (item: CellItem, hours: number): Promise<unknown> =>
    persistChanges([
      toChange(item, {
        originalEntity: deepCopy(item.entity),
        entity: { ...deepCopy(item.entity), hours },
      }),
    ]);

  /** The button may have gone down on a suggestion that was logged before it came up. */
  const hasLeftDay = ({ cellKey, entityId }: LoggedTimeItem): boolean => {
    const cell = cells[cellKey];
    return Boolean(cell) && !cell?.items.some((item) => item.entityId === entityId);
  };

  const logSuggestion = async (item: LoggedTimeItem): Promise<void> => {
    const { entityId } = item;
    // The second press of a double click.
    if (suggestionsBeingLogged.has(entityId) || hasLeftDay(item)) return;
    suggestionsBeingLogged.add(entityId);
    try {
      await persistChanges([toChange(item)]);
    } finally {
      suggestionsBeingLogged.delete(entityId);
    }
  };

  return {
    logTime,

    /** All that is suggested for the day of the cell. */
    logAllTimeOnDay: async ({ items }: Pick<Cell, 'items'>, x: number): Promise<unknown> => {
      const suggestions = items.filter(
        (item) => item.x === x && isSuggestion(item) && isItemEditable(item),
      );
      if (suggestions.length === 0) return undefined;
      return persistChanges(suggestions.map((item) => toChange(item)));
    },

    clickLoggedTime: (item: LoggedTimeItem): void => {
      const isEditable = isItemEditable(item);
      if (isSuggestion(item) && !isEditable) return;
      if (actionMode === TaskEditMode.ADD_EDIT) showLogTimeModal(item);
      else if (!isEditable) return;
      // The user hears of a failure from the saving itself.
      else if (actionMode === TaskEditMode.DELETE) logTime(item, 0).catch(noop);
      else if (actionMode === TaskEditMode.LOG_TIME && isSuggestion(item)) {
        logSuggestion(item).catch(noop);
      }
    },
  };
};

export type LoggedTimeActions = ReturnType<typeof createLoggedTimeActions>;
