/*
 * Finds the people who go with a phase, project, project owner, client, project tag or time off.
 * Names are compared with the tokens of the derived search context, which are already normalized
 * and lead to the ids. A status belongs to single records, so those two lookups go through the
 * projects or time offs themselves.
 */
import type { SearchDerivedContext, SearchToken } from '@/libs/types/searchTokens';
import { getRecords } from '../../../../../lib/records/recordMap';
import { uniteIds } from '../../../../helpers/uniteIds';
import { matchProjectByStatus, matchTimeoffByStatus } from '../matchStatus';
import { matchStringWithoutNormalize } from '../matchString';
import { getProjectPeopleIds } from '../projectLookups';
import type { Extractor } from './collectIds';

const matchTokens = <Token extends SearchToken>(
  tokens: readonly Token[],
  value: string,
  partial: boolean,
): Token[] =>
  tokens.filter(({ normalizedVal }) => matchStringWithoutNormalize(normalizedVal, value, partial));

/**
 * Fixes the list of tokens once and returns the extractor for it; tokens that share a fitting name
 * all add their people.
 */
const ofTokens =
  (category: 'phases' | 'projects' | 'projectOwners' | 'timeoffs'): Extractor =>
  ({ search }, value, partial) =>
    uniteIds(
      matchTokens<SearchDerivedContext[typeof category][number]>(search[category], value, partial),
      ({ allPeopleIds }) => allPeopleIds,
    );

export const getPeopleIdsByPhase = ofTokens('phases');
export const getPeopleIdsByProject = ofTokens('projects');
export const getPeopleIdsByProjectOwner = ofTokens('projectOwners');
export const getPeopleIdsByTimeoff = ofTokens('timeoffs');

export const getPeopleIdsByClient: Extractor = ({ search }, value, partial) =>
  uniteIds(matchTokens(search.clients, value, partial), ({ peopleIds }) => peopleIds);

export const getPeopleIdsByProjectTag: Extractor = (context, value, partial) => {
  const { projects = {}, search } = context;
  // The tokens of tags hold projects, not people, so a second step goes from each project to its
  // people.
  const tagged = uniteIds(
    matchTokens(search.projectTags, value, partial),
    ({ projectIds }) => projectIds,
  );
  return uniteIds(tagged, (id) => getProjectPeopleIds(projects[id], search));
};

/**
 * The user is passed on because a status such as 'Mine' depends on who is asking.
 */
export const getPeopleIdsByProjectStatus: Extractor = ({ projects = {}, search, user }, value) =>
  uniteIds(getRecords(projects), (project) =>
    project && matchProjectByStatus(project, user, value)
      ? getProjectPeopleIds(project, search)
      : undefined,
  );

export const getPeopleIdsByTimeoffStatus: Extractor = ({ timeoffs = {}, user }, value) =>
  uniteIds(getRecords(timeoffs), (timeoff) =>
    matchTimeoffByStatus(timeoff, user, value) ? timeoff?.people_ids : undefined,
  );
