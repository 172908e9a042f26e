import type { MergedUser } from '@/libs/types/currentUser';
import type { Milestone } from '@/libs/types/milestone';
import type { EnrichedPerson } from '@/libs/types/person';
import type { Phase } from '@/libs/types/phase';
import type { EnrichedProject } from '@/libs/types/project';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type { TimerWithLoggedTime } from '../../selectors/timer';

type ById<Item> = Readonly<Record<string, Item>>;

/** What the cell builders look up; it never stands in a cell by itself. */
export type HelperData = {
  projects: ById<EnrichedProject>;
  milestones: readonly Milestone[] | ById<Milestone>;
  phases: ById<Phase>;
  timeoffTypes: ById<TimeoffType>;
  people: ById<EnrichedPerson>;
  timersList: readonly TimerWithLoggedTime[];
  byProject: {
    milestones: ById<readonly Milestone[]>;
    phases: ById<readonly Phase[]>;
  };
  /** Missing until the first load. */
  user?: MergedUser;
};
