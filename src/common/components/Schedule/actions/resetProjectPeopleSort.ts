import { updateMultiUserPrefs } from '@/common/actions/currentUser/preferences';
import type { AppDispatch } from '@/common/state/appThunk';
import type { UserPreferences } from '@/libs/types/userPreferences';

type Context = {
  reduxData: { user: { prefs: UserPreferences } };
  reduxDispatch: AppDispatch;
};

const without = <Value>(byProject: Record<number, Value> | undefined, projectId: number) => {
  const { [projectId]: _dropped, ...others } = byProject ?? {};
  return others;
};

/** Gives the operation that brings a project's people back into their ordinary order. */
export const resetProjectPeopleSort =
  ({ reduxData, reduxDispatch }: Context) =>
  (projectId: number): Promise<void> => {
    const { projview_people_order, projview_people_custom_priority } = reduxData.user.prefs;
    return reduxDispatch(
      updateMultiUserPrefs({
        projview_people_order: without(projview_people_order, projectId),
        projview_people_custom_priority: without(projview_people_custom_priority, projectId),
      }),
    );
  };
