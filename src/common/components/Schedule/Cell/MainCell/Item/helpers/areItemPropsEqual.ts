import type { ById } from '@/libs/types/byId';
import { shallowDiffers } from '../../../../util/shallowDiffers';

type ComparedProps = {
  item: { entity: { project_id?: unknown; phase_id?: unknown; timeoff_type_id?: unknown } };
  reduxData: {
    projects: ById<object>;
    phases: ById<object>;
    timeoffTypes?: ById<object>;
    user: object;
    people?: object;
    allPeople?: object;
    filters: readonly unknown[];
    filteredEntities: object;
  };
};

/** What an item is drawn from; the rest of the store's data changes far more often. */
const getShownRecords = ({ item: { entity }, reduxData }: ComparedProps) => {
  const { projects, phases, timeoffTypes, user, people, allPeople, filters } = reduxData;
  return {
    project: projects[Number(entity.project_id)],
    phase: phases[Number(entity.phase_id)],
    timeoffType: timeoffTypes?.[Number(entity.timeoff_type_id)],
    user,
    people,
    allPeople,
    filters,
    filteredEntities: filters.length > 0 && reduxData.filteredEntities,
  };
};

/** For `memo`: whether an item of somebody's schedule looks as before. */
export const areItemPropsEqual = (prev: ComparedProps, next: ComparedProps): boolean =>
  !shallowDiffers(
    { ...prev, reduxData: null, itemIdx: null },
    { ...next, reduxData: null, itemIdx: null },
  ) && !shallowDiffers(getShownRecords(prev), getShownRecords(next));
