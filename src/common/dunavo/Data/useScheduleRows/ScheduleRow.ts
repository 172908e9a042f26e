import type { EnrichedPerson } from '@/libs/types/person';
import { Placeholder } from '@/libs/types/placeholder';
import type { EnrichedProject } from '@/libs/types/project';
import { isPlaceholder } from '../../../lib/people/isPlaceholder';
import type { RowId } from '../../types/cell';

/** What the last ordering wrote into the record; by project where the rows stand under projects. */
export type OrderedPerson = EnrichedPerson & {
  order?: number;
  /** Without a place of their own, people go before others of the same order. */
  priority?: boolean;
  customPriority?: number;
  projectOrder?: Record<number, number>;
  projectPriority?: Record<number, boolean>;
  projectCustomPriority?: Record<number, number | undefined>;
};

export type PersonRow = {
  type: 'person';
  /** Begins the keys of the row's cells; rows of one person under several projects share it. */
  id: RowId;
  key: string;
  data: OrderedPerson;
  peopleId: number;
  /** Only under a project. */
  projectId?: number;
  isLogTimeRow: boolean;
  darkBackground: boolean;
};

export type ProjectRow = {
  type: 'project';
  id: RowId;
  data: EnrichedProject;
  darkBackground: true;
  isCollapsed: boolean;
  numActivePeople: number;
  numTotalPeople: number;
};

export type ScheduleRow = PersonRow | ProjectRow;

export const createPersonRow = (
  person: OrderedPerson,
  isLogTimeRow: boolean,
  projectId?: number,
): PersonRow => {
  const { people_id, new_role_placeholder } = person;
  const id = `${isLogTimeRow ? 'logged_time' : 'person'}-${people_id}`;
  return {
    type: 'person',
    id,
    key: projectId === undefined ? id : `person-${projectId}-${people_id}`,
    data: person,
    peopleId: people_id,
    ...(projectId !== undefined && { projectId }),
    isLogTimeRow,
    darkBackground: isPlaceholder(person) && new_role_placeholder !== Placeholder.New,
  };
};
