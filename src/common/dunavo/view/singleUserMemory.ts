import { emptyOnSignOut } from '../../lib/request/sessionCaches';

const SUV_WEEK_KEY = 'dunavo:suvWeek';

/** What the schedules of this page last showed, so that the next one begins there. */
const NOTHING_SHOWN = {
  SUV_CURRENT_WEEK: null as number | null,
  SUV_CURRENT_PERSON_ID: null as number | null,
};

let shown = NOTHING_SHOWN;
let shownCompanyId: number | undefined;

emptyOnSignOut(() => {
  shown = NOTHING_SHOWN;
});

/** People and weeks of one company mean nothing in another. */
export const getLastShown = (companyId: number | undefined): typeof NOTHING_SHOWN => {
  if (shownCompanyId !== companyId) {
    shownCompanyId = companyId;
    shown = NOTHING_SHOWN;
  }
  return shown;
};

export const rememberShown = (
  companyId: number | undefined,
  changes: Partial<typeof NOTHING_SHOWN>,
): void => {
  shown = { ...getLastShown(companyId), ...changes };
};

/** Last, this or next week as it was stored, -1 to 1; this week for all others. */
export const readStoredWeekOffset = (): number => {
  const stored = localStorage.getItem(SUV_WEEK_KEY);
  return stored === '-1' || stored === '1' ? Number(stored) : 0;
};

export const storeWeekOffset = (offset: number): void => {
  localStorage.setItem(SUV_WEEK_KEY, Math.abs(offset) <= 1 ? String(offset) : 'null');
};
