import type { ScheduleChangeResponse } from '@/libs/types/scheduleChangeResponse';
import type { StoredTimeoff } from '@/libs/types/timeoff';
import { patchRecord } from '../../lib/answers/followEdit';
import { formatTimeoff } from '../../lib/formatters';
import { changeRecords } from '../../lib/records/recordMap';
import type { TimeoffsMap } from '../../state/timeoffs';
import { isFullTimeoff } from './timeoffRecords';

type Deletion = NonNullable<NonNullable<ScheduleChangeResponse['delete']>['timeoff']>[number];

type ChangeOptions = {
  /** Makes the schedule draw anew what lost only some of its people. */
  redrawShared: boolean;
  /** Of the unsaved time off whose place the changed records take. */
  temporaryId: string | undefined;
};

/** What is left of the time off; nothing when it goes whole. */
const applyDeletion = (
  timeoff: StoredTimeoff,
  { people_id }: Deletion,
  redrawShared: boolean,
): StoredTimeoff | undefined => {
  const others = timeoff.people_ids.filter((id) => String(id) !== String(people_id));
  if (!people_id || others.length === 0) return undefined;
  // The same change comes twice, as an answer and as a live update.
  if (others.length === timeoff.people_ids.length) return timeoff;
  return isFullTimeoff(timeoff) && redrawShared
    ? patchRecord(timeoff, { people_ids: others, replacesTempId: timeoff.timeoff_id })
    : patchRecord(timeoff, { people_ids: others });
};

/** What an insert or a replace on the schedule did to time off. */
export const applyScheduleChange = (
  map: TimeoffsMap,
  response: ScheduleChangeResponse | undefined,
  { redrawShared, temporaryId }: ChangeOptions,
): TimeoffsMap => {
  const changes = new Map<string, StoredTimeoff | undefined>();
  for (const deletion of response?.delete?.timeoff ?? []) {
    const id = String(deletion.timeoff_id);
    const before = changes.has(id) ? changes.get(id) : map[id];
    const after = before && applyDeletion(before, deletion, redrawShared);
    if (after !== before) changes.set(id, after);
  }
  for (const raw of response?.timeoff ?? []) {
    if (!raw.timeoff_id) continue;
    const timeoff = formatTimeoff(raw);
    if (temporaryId) timeoff.replacesTempId = temporaryId;
    changes.set(String(raw.timeoff_id), timeoff);
  }
  return changeRecords(map, changes);
};
