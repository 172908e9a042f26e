/*
 * Reads the projects part of the state directly, without enriching the records. The plain
 * functions look up single values, while the memoised selectors derive lists and sets from the raw
 * map. Colours build on the order by creation, which in turn builds on the raw list.
 */
import { createSelector } from 'reselect';
import type { Project } from '@/libs/types/project';
import type { ProjectTemplate } from '@/libs/types/projectTemplate';
import { getRecords } from '../../lib/records/recordMap';
import type { ReduxState } from '../../state/reduxState';
import { createSelectorWithShallowEqualSetResultCheck } from '../lib/createSelectorWithShallowEqualSetResultCheck';
import { selectIsSearchContextLoaded } from '../searchSlice';

type ProjectsPart = Pick<ReduxState, 'projects'>;
/**
 * Wide enough for ids that come as text; falsy ones are never looked up.
 */
type Id = number | string | null | undefined;

export const getProjectsMapRaw = (state: ProjectsPart) => state.projects.projects;

/** In ascending id. */
export const getProjectsRawList = createSelector([getProjectsMapRaw], (projects) =>
  getRecords(projects),
);

/**
 * The text "12" finds project 12; null, 0 and an empty text give undefined.
 */
export const getProjectById = (state: ProjectsPart, id: Id): Project | undefined =>
  id ? state.projects.projects[Number(id)] : undefined;

export const getTemplateById = (state: ProjectsPart, id: Id): ProjectTemplate | undefined =>
  id ? state.projects.templates[Number(id)] : undefined;

/** Whether the project came with all its details; only a numeric id is found. */
export const getProjectIsFullyLoaded = (state: ProjectsPart, id: Id): boolean =>
  typeof id === 'number' && id !== 0 && state.projects.fullyLoaded.includes(id);

export const getHaveProjectsBeenLoaded = (state: ProjectsPart): boolean =>
  state.projects.loadState === 'LOADED';

/**
 * Needs both: the search context and the projects load separately.
 */
export const getHaveProjectsWithContextBeenLoaded = (
  state: Pick<ReduxState, 'projects' | 'search'>,
): boolean => selectIsSearchContextLoaded(state) && getHaveProjectsBeenLoaded(state);

/** The icon that an integration of the company shows for the project. */
export const getSyncIcon = (
  state: ProjectsPart,
  coIntId: number,
  projectId: number,
): string | undefined => state.projects.syncIcon[coIntId]?.data[projectId];

export const getProjectsIdsSet = createSelectorWithShallowEqualSetResultCheck(
  [getProjectsRawList],
  (projects) => new Set(projects.map(({ project_id }) => project_id)),
);

/**
 * Archived is whatever has a falsy active, so 0 and a missing value count alike.
 */
export const getArchivedProjectsIdsSet = createSelectorWithShallowEqualSetResultCheck(
  [getProjectsRawList],
  (projects) =>
    new Set(projects.filter(({ active }) => !active).map(({ project_id }) => project_id)),
);

/**
 * A missing or unreadable date falls back to the id. Such a project sorts after those with recent
 * dates, as 2024-05-01 gives 1714521600000 against an id like 42; among themselves the higher id
 * comes first.
 */
const getCreationKey = ({ created, project_id }: Project) =>
  (created && Date.parse(created)) || project_id;

/** Newest first. */
export const getProjectsSortedByCreation = createSelector([getProjectsRawList], (projects) =>
  projects
    .map((project) => ({ project, key: getCreationKey(project) }))
    .sort((a, b) => b.key - a.key)
    .map(({ project }) => project),
);

/** Each colour once, that of the newest project first. */
export const getRecentProjectColors = createSelector([getProjectsSortedByCreation], (projects) => [
  ...new Set(projects.map(({ color }) => color)),
]);
