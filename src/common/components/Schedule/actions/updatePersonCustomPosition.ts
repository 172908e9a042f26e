import { updateMultiUserPrefs } from '@/common/actions/currentUser/preferences';
import type { PersonRow, ScheduleRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import type { AppDispatch } from '@/common/state/appThunk';
import type { UserPreferences } from '@/libs/types/userPreferences';
import { movePerson } from './peopleOrder';

type Context = {
  reduxData: { user: { prefs: UserPreferences } };
  reduxDispatch: AppDispatch;
  /** As shown: the moved row stands at its destination already. */
  rows: readonly ScheduleRow[];
};

const isPersonRow = (row: ScheduleRow | undefined): row is PersonRow => row?.type === 'person';

const moveAmongAll = ({ reduxData, rows }: Context, { data }: PersonRow, index: number) => {
  const { prefs } = reduxData.user;
  const isCustom = Boolean(prefs.sked_custom_sort);
  const previous = index > 0 ? rows[index - 1] : undefined;
  const previousPerson = isPersonRow(previous) ? previous.data : undefined;
  const orders = rows.filter(isPersonRow).map((row) => row.data.order ?? 0);

  const { order, priority } = movePerson(
    {
      order: (isCustom && prefs.people_order) || {},
      priority: (isCustom && prefs.custom_priority) || {},
    },
    {
      personId: data.people_id,
      from: data.order,
      to: previousPerson ? (previousPerson.order ?? 0) : Math.min(...orders) - 1,
      previousId: previousPerson?.people_id,
    },
  );
  return {
    people_order: order,
    custom_priority: priority,
    custom_sort_order: prefs.sked_sort_dir,
    custom_sort_type: prefs.sked_sort_by,
    sked_custom_sort: 1 as const,
  };
};

const moveInProject = (
  { reduxData, rows }: Context,
  { data }: PersonRow,
  projectId: number,
  index: number,
) => {
  const { projview_people_order, projview_people_custom_priority } = reduxData.user.prefs;
  const getOrder = (row: ScheduleRow | undefined) =>
    isPersonRow(row) && row.projectId === projectId
      ? row.data.projectOrder?.[projectId]
      : undefined;
  const previous = rows[index - 1];
  const previousPerson = isPersonRow(previous) ? previous.data : undefined;

  const { order, priority } = movePerson(
    {
      order: projview_people_order?.[projectId] ?? {},
      priority: projview_people_custom_priority?.[projectId] ?? {},
    },
    {
      personId: data.people_id,
      from: data.projectOrder?.[projectId],
      // Whoever is alone in the project gets the place 0.
      to: previousPerson ? (getOrder(previous) ?? 0) : (getOrder(rows[index + 1]) ?? 1) - 1,
      previousId: previousPerson?.people_id,
    },
  );
  return {
    projview_people_order: { ...projview_people_order, [projectId]: order },
    projview_people_custom_priority: { ...projview_people_custom_priority, [projectId]: priority },
  };
};

/** Gives the operation that keeps where the user has put a row. It ends once that is saved. */
export const updatePersonCustomPosition =
  (context: Context) =>
  async (rowKey: string, index: number): Promise<void> => {
    const row = context.rows.filter(isPersonRow).find(({ key }) => key === rowKey);
    if (!row) return;
    const prefs =
      row.projectId === undefined
        ? moveAmongAll(context, row, index)
        : moveInProject(context, row, row.projectId, index);
    await context.reduxDispatch(updateMultiUserPrefs(prefs));
  };
