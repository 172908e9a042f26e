import { type RefObject, useEffect } from 'react';
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { TaskEditMode } from '@/libs/constants/tasks';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import type { SplitInfo } from './actions/GestureRecords';

type EditModeInputs = {
  actionMode: TaskEditMode;
  setActionMode: (mode: TaskEditMode) => void;
  setLinkInfo: (linkInfo: null) => void;
  splitInfo: RefObject<SplitInfo>;
  actions: { splitItem: () => void; clearSplitItem: () => void };
};

/** Leaves nothing half-done behind when the user goes on in another edit mode. */
export const useEditMode = (inputs: EditModeInputs) => {
  const { actionMode, setActionMode } = inputs;
  const { logMyTimeView } = useScheduleContext();

  const enterMode = useCallbackRef(() => {
    const { actions, splitInfo, setLinkInfo } = inputs;
    const { item, isLeft, duplicateItem } = splitInfo.current;
    const { ADD_EDIT, LINK, SPLIT } = TaskEditMode;
    const isOver = actionMode === ADD_EDIT || actionMode === SPLIT || duplicateItem;
    if (item && actionMode === SPLIT && !isLeft) actions.splitItem();
    else if (item && isOver) actions.clearSplitItem();
    if (actionMode !== LINK) setLinkInfo(null);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each mode
  useEffect(enterMode, [actionMode]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each view begins with the plain mode
  useEffect(() => setActionMode(TaskEditMode.ADD_EDIT), [logMyTimeView, setActionMode]);
};
