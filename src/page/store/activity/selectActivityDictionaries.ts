import { createSelector, createStructuredSelector } from 'reselect';
import type { NamesById } from '@/common/activity-format/types';
import type { TimerAppState } from '@/page/state/timerAppState';

/** The names in a map of records; computed again only for another map. */
const selectNames = <Row>(
  selectMap: (state: TimerAppState) => Record<string | number, Row>,
  getName: (row: Row) => string,
) =>
  createSelector([selectMap], (map): NamesById => {
    const names: NamesById = {};
    for (const id in map) {
      const row = map[id];
      if (row) names[id] = getName(row);
    }
    return names;
  });

/** The names that the texts of the feeds use. */
export const selectActivityDictionaries = createStructuredSelector({
  dictAccountIdToName: selectNames(
    ({ accounts }) => accounts.accounts,
    ({ name }) => name,
  ),
  dictClientIdToClientName: selectNames(
    ({ clients }) => clients.clients,
    ({ client_name }) => client_name,
  ),
  dictProjectIdToProjectName: selectNames(
    ({ projects }) => projects.projects,
    ({ project_name }) => project_name,
  ),
  dictPhaseIdToPhaseName: selectNames(
    ({ phases }) => phases.phases,
    ({ name, phase_name }: { name?: string; phase_name: string }) => name || phase_name,
  ),
  dictPeopleIdToName: selectNames(
    ({ people }) => people.people,
    ({ name }) => name,
  ),
  dictTimeoffTypeIdToTimeoffTypeName: selectNames(
    ({ timeoffTypes }) => timeoffTypes.timeoffTypes,
    ({ timeoff_type_name }) => timeoff_type_name,
  ),
  dictStatusTypeIdToStatusTypeName: selectNames(
    ({ statusTypes }) => statusTypes.statusTypes,
    ({ status_type_name }) => status_type_name || 'Custom',
  ),
  dictDepartmentIdToDepartmentName: selectNames(
    ({ departments }) => departments.departments,
    ({ name }) => name,
  ),
});
