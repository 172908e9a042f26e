import { getIsItemEditable } from '@/common/components/Schedule/util/getIsItemEditable';
import { waitingRecords } from '@/common/dunavo/Data/useCells/load/unsavedEdits';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import { entityCompleteable } from '@/common/lib/rights/entities';
import { personTaskable, personTaskableWithProject } from '@/common/lib/rights/people';
import { milestoneEditable } from '@/common/lib/rights/projects';
import { matchFilteredEntity } from '@/common/search/helpers/matchFilteredEntity';
import { TaskEditMode } from '@/libs/constants/tasks';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import { getItemKey } from './getItemKey';
import { findProject, getRowPerson, getRowProject, isProjectActive } from './rowRecords';

type RuleProps = Pick<
  ScheduleActionsProps,
  | 'reduxData'
  | 'logTimeView'
  | 'suvSingleDay'
  | 'actionMode'
  | 'selectedItems'
  | 'dragInfo'
  | 'resizeInfo'
>;

/** As little as a new record it can be edited before it is saved. */
const isItemWaiting = ({ entity }: CellItem): boolean => {
  const { allInstances }: ScheduleEntity = entity;
  return waitingRecords.has(allInstances?.[0] ?? entity);
};

/** What items and rows ask before they offer a gesture. */
export const createItemRules = (props: RuleProps) => {
  const { reduxData, logTimeView, suvSingleDay, actionMode, selectedItems } = props;
  const hasSelection = () => Object.keys(selectedItems).length > 0;

  const isItemEditable = (item: CellItem): boolean =>
    !isItemWaiting(item) && getIsItemEditable(reduxData, logTimeView, item);

  return {
    isItemWaiting,
    isItemEditable,

    isRowEditable: (row?: ScheduleRow | null): boolean => {
      const { user } = reduxData;
      if (row?.type === 'project') return milestoneEditable(getRowProject(reduxData, row), user);
      if (row?.type !== 'person') return false;
      const person = getRowPerson(reduxData, row);
      const project = getRowProject(reduxData, row);
      return project
        ? personTaskableWithProject(person, user, project, logTimeView)
        : personTaskable(person, user, logTimeView);
    },

    isItemDraggable: (item: CellItem): boolean => {
      const { repeat_state }: ScheduleEntity = item.entity;
      return (
        isProjectActive(reduxData, item.entity) &&
        actionMode === TaskEditMode.ADD_EDIT &&
        !(repeat_state && hasSelection()) &&
        isItemEditable(item)
      );
    },

    isItemCompleteable: ({ type, entity }: CellItem): boolean =>
      type === 'task' &&
      entity.status !== TaskStatusEnum.Tentative &&
      !entity.repeat_state &&
      Boolean(findProject(reduxData, entity.project_id)?.active) &&
      entityCompleteable(entity, reduxData.user, reduxData),

    isGhostItem: ({ type, entityId }: CellItem): boolean => {
      if (!reduxData.filters.length) return false;
      // Filters leave all other kinds in sight.
      const isFiltered = type === 'task' || type === 'timeoff' || type === 'loggedTime';
      return isFiltered && !matchFilteredEntity(reduxData.filteredEntities, type, entityId ?? null);
    },

    isItemSelected: (item: CellItem): boolean => getItemKey(item) in selectedItems,

    hideResize: (): boolean => hasSelection() || actionMode !== TaskEditMode.ADD_EDIT,

    isItemTooltipEnabled: (_item: CellItem): boolean =>
      !suvSingleDay &&
      !props.dragInfo.current.items &&
      !props.resizeInfo.current.item &&
      actionMode === TaskEditMode.ADD_EDIT,
  };
};

export type ItemRules = ReturnType<typeof createItemRules>;
