import type { View } from '@/libs/types/view';
import { getIsCurrentUserGuest } from '../../selectors/currentUser/currentUserSlice';
import { isPeopleScheduleType } from '../../selectors/views/isPeopleScheduleType';
import type { AppThunk } from '../../state/appThunk';
import { updateMultiUserPrefs, updateUserPref } from '../currentUser/preferences';
import type { ViewsAction } from './actionRecords';
import { VIEW_APPLIED } from './actionTypes';
import { trackViewEvent } from './lib/tracking';
import { viewLastUsedStorage } from './lib/viewLastUsedStorage';

/** The preferences that sort the schedule as the view does. */
const getSortPrefs = ({ settings }: View) => {
  const { page, scheduleSort } = settings;
  if (!scheduleSort) return undefined;
  const { customSort, sortBy, sortDir } = scheduleSort;
  if (isPeopleScheduleType(page)) {
    return {
      sked_view_type: 'people',
      sked_sort_by: sortBy,
      sked_sort_dir: sortDir,
      sked_custom_sort: customSort ? 1 : 0,
    } as const;
  }
  if (page !== 'project-plan') return undefined;
  return {
    sked_view_type: 'projects',
    sked_projview_sort_by: sortBy,
    sked_projview_sort_dir: sortDir,
  } as const;
};

/** Applies the view at once; resolves when the preferences that go with it are saved. */
export const applyView =
  (view: View): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const saves: Promise<void>[] = [];
    if (!getIsCurrentUserGuest(getState())) {
      const hasMeFilter = view.filters.some(({ type }) => type === 'me');
      saves.push(dispatch(updateUserPref('me_filter', hasMeFilter)));
    }
    const sortPrefs = getSortPrefs(view);
    if (sortPrefs) saves.push(dispatch(updateMultiUserPrefs(sortPrefs)));

    dispatch<ViewsAction>({ type: VIEW_APPLIED, view });
    viewLastUsedStorage.update(view.id);
    trackViewEvent('view-applied', view);
    await Promise.all(saves);
  };
