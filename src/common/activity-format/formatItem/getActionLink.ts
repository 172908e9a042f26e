/*
 * Builds the text that names a changed item, read from the entity that getTitleModel picks.
 * getActionLink first turns away lists and bulk operations, then joins the name path and puts a
 * clock time before it and hours or labels after it. The reader closure it makes is handed to each
 * helper, so they all look at the same side of the change. Nothing here alters the item.
 */
import { PersonType } from '@/libs/constants/people';
import { toDbTime, toFriendlyTime } from '@/libs/hours/clockTime';
import { getField } from '@/libs/utils/records';
import { getNameById } from '../getNameById';
import { isBulkOp } from '../predicates';
import type { ActivityDictionaries, ActivityItem } from '../types';
import { getTitleModel } from './getTitleModel';

type ReadField = (field: string) => unknown;

/**
 * A name stored in the record wins over the dictionary, which is asked only when that name is
 * missing or empty.
 */
const getDepartmentName = (read: ReadField, dicts: ActivityDictionaries) => {
  const name =
    read('department_name') ||
    getNameById(dicts.dictDepartmentIdToDepartmentName, read('department_id'));
  // The placeholder name becomes undefined so that the path leaves it out: a person "Bo" in "No
  // Department" is shown as "Bo" alone.
  return name === 'No Department' ? undefined : name;
};

/** The item's own name and those of what it belongs to; what has no name is empty. */
const getNamePath = (
  { item_type, project_name, client_name, client_id }: ActivityItem,
  read: ReadField,
  dicts: ActivityDictionaries,
): unknown[] => {
  // These lookups are functions so that each case runs only the ones it needs.
  const getPhase = () => getNameById(dicts.dictPhaseIdToPhaseName, read('phase_id'));
  const getProject = () => getNameById(dicts.dictProjectIdToProjectName, read('project_id'));
  const getClient = (id: unknown) => getNameById(dicts.dictClientIdToClientName, id);

  switch (item_type) {
    case 'task':
      // Order matters, from the task outwards to its client. With no project known, this gives
      // "Design / Build / Acme", as gaps are filtered out later.
      return [
        read('task_name') || read('name'),
        getPhase(),
        project_name || getProject(),
        client_name || getClient(client_id),
      ];
    case 'timeoff':
      return [getNameById(dicts.dictTimeoffTypeIdToTimeoffTypeName, read('timeoff_type_id'))];
    case 'status':
      return [
        read('status_name') ||
          getNameById(dicts.dictStatusTypeIdToStatusTypeName, read('status_type_id')) ||
          read('status_type_name'),
      ];
    case 'people':
      return [
        read('people_name') || read('first_name') || read('person_name'),
        read('job_title'),
        getDepartmentName(read, dicts),
      ];
    case 'project':
      return [
        read('name') || read('project_name'),
        read('client_name') || getClient(read('client_id')),
      ];
    case 'phase':
      return [read('name') || read('phase_name'), getProject(), getClient(read('client_id'))];
    case 'client':
      return [read('client_name') || getClient(read('client_id'))];
    case 'department':
      return [read('department_name') || read('name')];
    case 'holiday':
    case 'holidays':
      return [read('holiday_name') || read('name')];
    case 'milestones':
      return [read('milestone_name') || read('name'), getPhase(), project_name || getProject()];
    case 'user':
      return [read('name')];
    default:
      return [];
  }
};

/**
 * Only a final ".0" is cut: "8.0" gives "8h", while 7.5 stays "7.5h".
 */
const writeHours = (hours: unknown) => `${String(hours).replace(/\.0$/, '')}h`;

const getSuffix = (itemType: string, read: ReadField): string => {
  const hours = read('hours') || read('hours_pd') || 0;
  switch (itemType) {
    case 'task':
      // The text "0.0" is truthy, so the number is tested instead; zero hours add no suffix.
      return Number(hours) ? ` (${writeHours(hours)}) ` : '';
    case 'timeoff':
      return ` (${read('full_day') ? 'All Day' : writeHours(hours)}) `;
    case 'people': {
      // Ids may come as text, hence Number(). A missing employee_type becomes NaN and so counts as
      // part-time.
      const labels = [
        Number(read('people_type_id')) === PersonType.CONTRACTOR && 'Contractor',
        !Number(read('employee_type')) && 'Part-time',
      ].filter(Boolean);
      return labels.length > 0 ? ` (${labels.join('/')})` : '';
    }
    default:
      return '';
  }
};

const getTimePrefix = (itemType: string, read: ReadField, use24HourFormat: boolean): string => {
  if (itemType !== 'task' && itemType !== 'timeoff') return '';
  const start = read('start_time');
  // A start that isn't text, or that toDbTime turns into null, leaves the title without a time.
  const time = typeof start === 'string' ? toDbTime(start) : null;
  return time ? `${toFriendlyTime(time, use24HourFormat)} - ` : '';
};

/** The changed item's name path, as in "9:30am - Design / Site (8h) "; empty for several items. */
export const getActionLink = (
  action: ActivityItem,
  dicts: ActivityDictionaries,
  use24HourFormat = false,
): string => {
  const model = getTitleModel(action);
  if (Array.isArray(model) || isBulkOp(action)) return '';
  const read = (field: string) => getField(model, field);

  const path = getNamePath(action, read, dicts).filter(Boolean).join(' / ');
  // Stops here so that a time or an hours suffix never stands without a name.
  if (!path) return '';
  const { item_type } = action;
  return `${getTimePrefix(item_type, read, use24HourFormat)}${path}${getSuffix(item_type, read)}`;
};
