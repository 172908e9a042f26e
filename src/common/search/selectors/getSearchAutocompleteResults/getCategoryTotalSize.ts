/*
 * Counts the candidates of a category by normalized name, leaving out "None" and the entry for
 * tasks without a name: "None", "A" and "B" count as 2.
 */
import { normalize } from '../../../lib/normalize';
import { NO_TASK_NAME } from '../../../selectors/search';
import { NONE } from '../../context/fixedTokens';
import type { Candidate } from './types';

/** They stand for the lack of a record. */
const UNCOUNTED: ReadonlySet<string> = new Set([NONE.normalizedVal, normalize(NO_TASK_NAME)]);

export const getCategoryTotalSize = (
  candidates: readonly Pick<Candidate, 'normalizedVal'>[],
): number => candidates.filter(({ normalizedVal }) => !UNCOUNTED.has(normalizedVal)).length;
