import type { RefObject } from 'react';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { CellsDispatch } from '@/common/dunavo/types/reducer';
import { isSameId } from '@/common/lib/acl/ids';
import type { RightsUser } from '@/common/lib/acl/types';
import type { ScheduleRecords } from '@/common/lib/rights/entities';
import { isEligibleLinkSource, isEligibleLinkTarget } from '@/common/lib/scheduled/linkRules';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { Task } from '@/libs/types/task';
import type { LinkInfo } from '../types/ScheduleActions';

type TasksById = Readonly<Record<string, Pick<Task, 'parent_task_id'> | undefined>>;

type LinkContext = {
  cells: Pick<CellStore, '_helpers'>;
  dispatch: CellsDispatch;
  linkInfo: LinkInfo;
  setLinkInfo: (linkInfo: LinkInfo) => void;
  mousePositionRef: RefObject<{ eligibleLinkTarget?: CellItem | null }>;
  reduxData: ScheduleRecords & { user: RightsUser; tasks?: TasksById | null };
  setActionMode: (mode: TaskEditMode) => void;
};

/** Whether the source follows the item, if need be through others: the chain would have no start. */
const comesAfter = (source: CellItem, item: CellItem, tasks: TasksById): boolean => {
  const seen = new Set<string>();
  const { parent_task_id: first }: ScheduleEntity = source.entity;
  for (let id = first; id && !seen.has(String(id)); id = tasks[id]?.parent_task_id) {
    if (isSameId(id, item.entityId)) return true;
    seen.add(String(id));
  }
  return false;
};

/** Leaves the link mode; the host then forgets the source. */
export const handleLinkCancel = ({ setActionMode }: Pick<LinkContext, 'setActionMode'>): void =>
  setActionMode(TaskEditMode.ADD_EDIT);

/** The first click picks the task that the link starts from, the second the one that follows it. */
export const handleLinkClick = (context: LinkContext, item: CellItem): void => {
  const { cells, dispatch, linkInfo, mousePositionRef, reduxData, setLinkInfo } = context;
  if (!linkInfo) {
    const isSource = isEligibleLinkSource(reduxData, item);
    const base = isSource ? cells._helpers.getLinkSourceItem(item) : undefined;
    if (base) setLinkInfo({ base });
    else handleLinkCancel(context);
  } else if (
    isEligibleLinkTarget(linkInfo, item)[0] &&
    !comesAfter(linkInfo.base, item, reduxData.tasks ?? {})
  ) {
    dispatch({ type: 'LINK_CONFIRM', parent: linkInfo.base, child: item });
    setLinkInfo(null);
    mousePositionRef.current.eligibleLinkTarget = null;
  } else {
    handleLinkCancel(context);
  }
};

/** Takes the child off its parent. */
export const handleConnectorClick = (
  { dispatch }: Pick<LinkContext, 'dispatch'>,
  item: CellItem,
): void => dispatch({ type: 'LINK_DELETE', item });
