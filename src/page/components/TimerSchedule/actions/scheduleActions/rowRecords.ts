import type { PersonRow, ScheduleRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { ById } from '@/libs/types/byId';
import type { EnrichedPerson } from '@/libs/types/person';
import type { EnrichedProject } from '@/libs/types/project';
import type { ScheduleReduxData } from '../ScheduleActionsProps';

export const findProject = (
  { projects }: Pick<ScheduleReduxData, 'projects'>,
  id: number | string | null | undefined,
): EnrichedProject | undefined => (projects as ById<EnrichedProject>)[Number(id)];

/** Also of records without a project. */
export const isProjectActive = (
  reduxData: Pick<ScheduleReduxData, 'projects'>,
  { project_id }: ScheduleEntity,
): boolean => !project_id || Boolean(findProject(reduxData, project_id)?.active);

/** Of the project that the row stands for, or under which it stands. */
export const getRowProjectId = (row: ScheduleRow): number | undefined => {
  const ownId = row.type === 'project' ? row.data.project_id : undefined;
  const { projectId = ownId }: { type: string; projectId?: number } = row;
  return projectId;
};

export const getRowProject = (
  reduxData: Pick<ScheduleReduxData, 'projects'>,
  row: ScheduleRow,
): EnrichedProject | undefined => findProject(reduxData, getRowProjectId(row));

export const findPerson = (
  { allPeople }: Pick<ScheduleReduxData, 'allPeople'>,
  id: number | null | undefined,
): EnrichedPerson | undefined => (allPeople as ById<EnrichedPerson>)[Number(id)];

export const getRowPerson = (
  reduxData: Pick<ScheduleReduxData, 'allPeople'>,
  { peopleId, data }: PersonRow,
): EnrichedPerson => findPerson(reduxData, peopleId) ?? data;
