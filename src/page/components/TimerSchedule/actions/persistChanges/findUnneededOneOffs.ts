import { hasTaskLeft, wasOnOneOff } from '@/common/components/Schedule/form/getOneOffsToRemove';
import type { CellStore } from '@/common/dunavo/types/engine';
import type { DatesManager } from '@/libs/dates/DatesManager';
import type { OneOff } from '@/libs/types/oneOff';
import type { ScheduleReduxData } from '../ScheduleActionsProps';
import type { RecordEdit } from '../ScheduleEdit';

type Grounds = {
  cells: CellStore;
  dates: Pick<DatesManager, 'toDescriptor'>;
  reduxData: Pick<ScheduleReduxData, 'oneOffs'>;
};

/** The extra work days on which the changes leave no task. */
export const findUnneededOneOffs = (grounds: Grounds, changes: readonly RecordEdit[]): OneOff[] =>
  Object.values(grounds.reduxData.oneOffs).filter(
    (oneOff) =>
      changes.some((change) => wasOnOneOff(oneOff, change)) &&
      !hasTaskLeft(oneOff, changes, grounds),
  );
