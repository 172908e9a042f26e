import type { Person, RawPerson } from '@/libs/types/person';
import { convertWorkDaysHoursHistory, toWorkDaysHours } from '../time/workDaysHours';

/** The store's form of a person that came from the service. */
export const sanitizeFetchedPerson = (raw: RawPerson): Person => {
  const { account_id, department, tags, work_days_hours, work_days_hours_history, ...fields } = raw;
  const history = convertWorkDaysHoursHistory(work_days_hours_history);
  return {
    ...fields,
    name: String(raw.name ?? ''),
    tags: (tags ?? []).map((tag) =>
      typeof tag.name === 'string' ? tag : { ...tag, name: String(tag.name) },
    ),
    // A field that didn't come is left out, so that the stored one survives a merge.
    ...('account_id' in raw && { account_id: Number(account_id) || undefined }),
    ...('department' in raw && { department_id: department?.department_id || null }),
    ...(raw.role_id && { role: { role_id: raw.role_id } }),
    ...('work_days_hours' in raw && {
      work_days_hours: toWorkDaysHours(work_days_hours) ?? undefined,
    }),
    ...('work_days_hours_history' in raw && { work_days_hours_history: history ?? undefined }),
    ...(history?.length && { work_days_hours: undefined }),
  };
};
