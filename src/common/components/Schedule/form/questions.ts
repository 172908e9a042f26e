import { noop } from '@/libs/utils/noop';
import type { RepeatUpdateType, UpdateEntityType, UpdateType } from './updateTypes';

type AskRepeatUpdateType = (
  entityType: UpdateEntityType,
  updateType: UpdateType,
) => Promise<RepeatUpdateType>;

const failToAsk: AskRepeatUpdateType = () =>
  Promise.reject(new Error('Nobody can be asked what the change of a series is meant for'));

let askRepeatUpdateType = failToAsk;

/** From now on `ask` gives the answers, until the function given back is called. */
export const askRepeatUpdateTypeWith = (ask: AskRepeatUpdateType): (() => void) => {
  askRepeatUpdateType = ask;
  return () => {
    if (askRepeatUpdateType === ask) askRepeatUpdateType = failToAsk;
  };
};

/** Whether the change of a repeating record is meant for one occurrence or all later ones too. */
export const getRepeatUpdateType: AskRepeatUpdateType = (entityType, updateType) =>
  askRepeatUpdateType(entityType, updateType);

// Nothing here asks or tells the user any of these.
export const getMultiAssignDeleteType: (entityType: UpdateEntityType) => void = noop;
export const getFullDayTimeoffUpdateType: (hasApprovals?: boolean) => void = noop;
export const getLinkedTaskUpdateType: () => void = noop;
export const handleTimeoffOverlapEntity: (action: string) => void = noop;
export const handleTimeoffUnsolvableConflicts: (action?: string) => void = noop;
export const handleOverScheduledTimeoff: () => void = noop;
export const handleFullDayTimeoffOverlap: () => void = noop;
export const handleRepeatOverlap: (entityType: UpdateEntityType) => void = noop;
export const handleDurationLimit: (entityType: UpdateEntityType, repeatState: number) => void =
  noop;
