import type {
  PeopleOrder,
  PeoplePriority,
  RawUserPreferences,
  UserPreferences,
} from '@/libs/types/userPreferences';

/** An older form lists the people by place; only ids that `people_order` confirms are kept. */
const toPriorityMap = (
  priority: number[][],
  order: PeopleOrder | null | undefined,
): PeoplePriority => {
  const map: PeoplePriority = {};
  for (const [place, ids] of priority.entries()) {
    if (!Array.isArray(ids)) continue;
    const placed = ids.filter((id) => Number(order?.[id] ?? -1) === place);
    if (placed.length > 0) map[place] = placed;
  }
  return map;
};

const toMap = <Value extends object>(value: Value | unknown[] | '' | 0 | null | undefined) =>
  !value || Array.isArray(value) ? {} : value;

/** Gives preferences that were stored in an older form today's. */
export const sanitizeUserPrefs = ({
  custom_priority,
  time_format_24h,
  ...prefs
}: RawUserPreferences): UserPreferences => ({
  ...prefs,
  ...(custom_priority !== undefined && {
    custom_priority: Array.isArray(custom_priority)
      ? toPriorityMap(custom_priority, prefs.people_order)
      : custom_priority,
  }),
  ...(time_format_24h !== undefined && {
    time_format_24h:
      typeof time_format_24h === 'number' ? { label: '', value: time_format_24h } : time_format_24h,
  }),
  projview_people_order: toMap(prefs.projview_people_order),
  projview_people_custom_priority: toMap(prefs.projview_people_custom_priority),
});
