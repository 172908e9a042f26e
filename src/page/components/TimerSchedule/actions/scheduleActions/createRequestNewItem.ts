/*
 * Turns a finished selection of days in the grid into a request for the matching form. The kind of
 * row and the log time view choose the branch: project rows lead to a milestone or a phase, person
 * rows to logged time or to a task or time off. Nothing is stored here; the forms are opened
 * through `requests` with the days and the person or project filled in.
 */
import { Rights } from '@/common/lib/acl/rights';
import type { CreationSelection } from '../GestureRecords';
import type { ScheduleActionsProps } from '../ScheduleActionsProps';
import type { ScheduleRequests } from '../ScheduleRequests';
import { findPerson, findProject } from './rowRecords';

/** Asks for what the row of the selection takes: on those days, for that person or project. */
export const createRequestNewItem = (
  { cells, logTimeView, reduxData }: ScheduleActionsProps,
  requests: ScheduleRequests,
) => {
  const requestLoggedTime = ({
    start_date,
    people_id,
    projectViewProjectId,
  }: CreationSelection) => {
    const { project_id } = reduxData.defaultDropdownProject;
    // The project of the row wins; the default project of the dropdown serves only where the row
    // names none.
    requests.showLogTimeModal({
      entity: { date: start_date, project_id: projectViewProjectId ?? project_id, people_id },
    });
  };

  const requestProjectItem = (selection: CreationSelection, event: MouseEvent) => {
    const { start_date, end_date, project_id } = selection;
    // One day makes a milestone, more make a phase: the 3rd to the 3rd asks for a milestone, the
    // 3rd to the 5th for a phase.
    if (start_date === end_date) {
      requests.showEditMilestoneModal(
        { project_id, name: '', date: start_date, end_date },
        { allowPhaseSelection: true, event },
      );
    } else {
      const project = findProject(reduxData, project_id);
      requests.showEditPhaseModal(project, { phase_name: '', start_date, end_date });
    }
  };

  const requestPersonItem = ({ people_id, projectViewProjectId }: CreationSelection) => {
    // Snapped to work days; none where the person isn't employed.
    const { start_date, end_date } = cells._helpers.getCurrentSelection() ?? {};
    // The days come from the cells and not from the selection passed in, so without a current
    // selection there no form is opened.
    if (!start_date || !end_date) return;
    const person = findPerson(reduxData, people_id);
    const days = { start_date, end_date };
    if (Rights.canCreateTaskForPeople(reduxData.user, [person])) {
      const project = findProject(reduxData, projectViewProjectId);
      requests.showAddTaskModal(person, { ...days, project });
    }
    if (Rights.canCreateTimeoffForPeople(reduxData.user, [person])) {
      requests.showAddTimeoffModal(person, days);
    }
  };

  return (selection: CreationSelection, event: MouseEvent): void => {
    if (selection.isProjectRow) {
      // Project rows take nothing in the log time view, so the selection is dropped there.
      if (!logTimeView) requestProjectItem(selection, event);
    } else if (logTimeView) requestLoggedTime(selection);
    else requestPersonItem(selection);
  };
};

export type RequestNewItem = ReturnType<typeof createRequestNewItem>;
