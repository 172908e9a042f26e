/*
 * Turns fetched, pushed and saved preferences into one stored form. `reduce` does the work and
 * sets the page-wide week start and currency on the way; the outer reducer then compares the
 * result with the old state in depth and keeps the old object if they are equal. The page-wide
 * settings are thus applied even when the state stays the same.
 */
import { deepEqual } from 'fast-equals';
import { setLocaleWeekStart } from '@/libs/dates/localeWeekStart';
import { DO_NOT_USE_setGlobalPageData } from '@/libs/web/globalPageData';
import type { CompanyPrefsAction } from '../actions/companyPrefs/actionRecords';
import {
  FETCH_COMPANY_PREFS_SUCCESS,
  UPDATE_COMPANY_PREFS_SUCCESS,
} from '../actions/companyPrefs/actionTypes';
import type { CompanyPrefsState } from '../state/companyPrefs';
import { applyCompanyPrefsInput } from './companyPrefs/applyCompanyPrefsInput';
import { formatCompanyPrefs, toStoredFields } from './companyPrefs/formatCompanyPrefs';

const setPageCurrency = (currency: string | null | undefined) => {
  // A missing or empty currency leaves the page's current one in place.
  if (currency) DO_NOT_USE_setGlobalPageData({ currency });
};

const reduce = (state: CompanyPrefsState, action: CompanyPrefsAction): CompanyPrefsState => {
  switch (action.type) {
    case FETCH_COMPANY_PREFS_SUCCESS: {
      const companyPrefs = formatCompanyPrefs(state, action.companyPrefs);
      // Takes the formatted value, since the raw one may be text or missing.
      setLocaleWeekStart(companyPrefs.start_work_week);
      setPageCurrency(action.companyPrefs.currency);
      return companyPrefs;
    }
    case UPDATE_COMPANY_PREFS_SUCCESS: {
      // A change without a request is merged field by field, so fields that it lacks keep their
      // values, unlike those missing from a saved form.
      if (action.noRequest) return { ...state, ...toStoredFields(action.payload) };
      setPageCurrency(action.inputData?.currency);
      return applyCompanyPrefsInput(state, action);
    }
    default:
      return state;
  }
};

/** Every store that is fed these actions also sets the week start and the currency of its page. */
const companyPrefs = (
  state: CompanyPrefsState = formatCompanyPrefs({}, {}),
  action: CompanyPrefsAction,
): CompanyPrefsState => {
  const next = reduce(state, action);
  // Formatting builds new arrays and objects each time, so a shallow comparison would report
  // changes where there are none.
  return deepEqual(state, next) ? state : next;
};

export default companyPrefs;
