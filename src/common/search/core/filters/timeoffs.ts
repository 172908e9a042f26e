/*
 * Tells FilterMatcher how to filter time off, which is linked to people only and tested by the
 * name of its type or by its status.
 */
import type { Timeoff } from '@/libs/types/timeoff';
import { createRules, FilterMatcher, type Links } from './FilterMatcher';
import { matchTimeoffByStatus } from './lib/matchStatus';
import { matchString } from './lib/matchString';
import { PEOPLE_RULES } from './relatedRecords';

const LINKS: Links<Timeoff> = {
  people: ({ people_ids }, ids) => people_ids.some((id) => ids.has(id)),
};

const RULES = createRules<Timeoff>(PEOPLE_RULES, {
  timeoff:
    ({ timeoffTypes = {} }, value, partial) =>
    ({ timeoff_type_id, timeoff_type_name }) => {
      // The record's own name goes first, then that of its type. With neither it fails, even for
      // "*", which would otherwise match an empty name.
      const name = timeoff_type_name || timeoffTypes[timeoff_type_id]?.timeoff_type_name;
      return Boolean(name) && matchString(name, value, partial);
    },
  timeoffStatus:
    ({ user }, value) =>
    (timeoff) =>
      matchTimeoffByStatus(timeoff, user, value),
});

export class TimeoffsFilterMatcher extends FilterMatcher<Timeoff> {
  protected override readonly links = LINKS;
  protected override readonly rules = RULES;
  /**
   * None of these types has a rule in RULES.
   */
  protected override readonly forcedTypes = [
    'project',
    'projectOwner',
    'projectTag',
    'client',
    'projectStatus',
    'phase',
    'task',
    'taskStatus',
  ];
}
