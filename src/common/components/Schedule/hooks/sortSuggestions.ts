import { compareStartTimes } from '@/common/dunavo/Data/useCells/builders/compareStartTimes';
import type { BulkLoggedTimeSuggestion } from '../types/BulkLoggedTimeSuggestion';

const compare = (a: BulkLoggedTimeSuggestion, b: BulkLoggedTimeSuggestion): number =>
  compareStartTimes(a.entity, b.entity) ??
  (a.priority - b.priority || (a.entity.created ?? '').localeCompare(b.entity.created ?? ''));

/** Sorts in place. New entries stand as they were sent; this is how the schedule shows their tasks. */
export const sortSuggestions = (
  suggestions: BulkLoggedTimeSuggestion[],
): BulkLoggedTimeSuggestion[] => suggestions.sort(compare);
