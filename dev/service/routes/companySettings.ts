/*
 * Reads and saves the company's preferences, a single object that each save replaces with a merged
 * copy and then announces.
 */
import type { RawCompanyPreferences } from '@/libs/types/companyPreferences';
import type { SignedInCall, SignedInRoute } from '../session';

const PATH = '/admin-api/companyprefs';

/** A form sends records as JSON text. */
const readFields = (body: unknown): RawCompanyPreferences => {
  const { work_days_hours: hours, ...fields }: RawCompanyPreferences = Object(body);
  // The key is left out rather than returned as undefined, which would wipe the stored hours when
  // the fields are spread over them.
  if (hours === undefined) return fields;
  return { ...fields, work_days_hours: typeof hours === 'string' ? JSON.parse(hours) : hours };
};

const save = ({ company, body, pushChange }: SignedInCall) => {
  const before = company.preferences;
  const after = { ...before, ...readFields(body) };
  // A new object takes the place of the old one, so `before` still shows the earlier settings in
  // the pushed change.
  company.preferences = after;
  pushChange({ entity: 'company', id: company.company_id, before, after });
  return after;
};

/** The company's own settings, which its administrators change in the web app. */
export const companySettingsRoutes: SignedInRoute[] = [
  { method: 'GET', path: PATH, answer: ({ company }) => company.preferences },
  { method: 'PUT', path: PATH, answer: save },
];
