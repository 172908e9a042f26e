/*
 * Derives one dictionary from ids to names for each kind of record and gathers them in a single
 * object. Each dictionary depends on its own slice, so a change of a client leaves the project
 * names alone, and the gathered object stays the same until one of its dictionaries is replaced.
 * An empty name counts as missing where there is a fallback: a phase then uses `phase_name`, and a
 * status type is called 'Custom'.
 */
import { createSelector, createStructuredSelector } from 'reselect';
import type { NamesById } from '@/common/activity-format/types';
import { createRecordMapper } from '@/common/lib/records/createRecordMapper';
import type { TimerAppState } from '@/page/state/timerAppState';

/** The names in a map of records; the same names until one of them changes. */
const selectNames = <Row>(
  selectMap: (state: TimerAppState) => Record<string | number, Row>,
  getName: (row: Row) => string,
) => {
  // Each dictionary has a mapper of its own, made outside the selector so that it outlives the
  // single computation and can hand back the former names when a new map of records changes none
  // of them.
  const mapRecords = createRecordMapper<Row, never, string>();
  return createSelector([selectMap], (map): NamesById => mapRecords(getName, map));
};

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
