/*
 * Runs each record of an entry's history through modifyHistoryItems and gathers the results in the
 * same order. Records are handled one by one, so an error in one is reported and leaves the others
 * standing.
 */
import { reportMalformedRecord } from '../reportMalformedRecord';
import type {
  ActivityDictionaries,
  ActivityFormatOptions,
  ActivityItem,
  ActivityUser,
} from '../types';
import type { HistoryChange } from './historyChange';
import { modifyHistoryItems } from './modifyHistoryItems';

/** The readable history of an entry: one list for each record that changed something visible. */
export const parseHistory = (
  { item, dicts }: { item: Pick<ActivityItem, 'history'>; dicts: ActivityDictionaries },
  user: ActivityUser,
  options: ActivityFormatOptions,
): HistoryChange[][] => {
  const history = item.history ?? [];
  return history.flatMap((hist, index) => {
    const isLast = index === history.length - 1;
    try {
      const changes = modifyHistoryItems({ hist, dicts, user, isLast, options });
      // flatMap removes one level: the wrapped list stays a list of its own, an empty one
      // vanishes.
      return changes ? [changes] : [];
    } catch (error) {
      reportMalformedRecord(hist, error);
      return [];
    }
  });
};
