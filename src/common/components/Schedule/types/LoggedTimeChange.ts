/*
 * Narrows a general record change to one of logged time, so that code past the guard can read
 * `entity` with its own type.
 */
import type { RecordChange } from '@/common/dunavo/types/change';
import type { EntityByType } from '@/common/dunavo/types/entities';

type LoggedTimeRecord = EntityByType['loggedTime'];

export type LoggedTimeChange = RecordChange & {
  type: 'loggedTime';
  entity: LoggedTimeRecord;
  originalEntity?: LoggedTimeRecord;
};

/**
 * Looks at `type` alone; the entity is taken on the caller's word.
 */
export const isLoggedTimeChange = (change: { type: string }): change is LoggedTimeChange =>
  change.type === 'loggedTime';
