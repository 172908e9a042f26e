/*
 * Builds the rows of text in an item's box on the schedule. Time off gets a single row; for other
 * items the name or phase, project and client are gathered as parts, given a start time where one
 * is wanted, and then spread over the rows that the box has room for. Each row is wrapped in a
 * div, and the first of them leaves space for the icons through a CSS variable.
 */
import type { CSSProperties, ReactNode } from 'react';
import JoinComponents from '@/common/components/elements/JoinComponents';
import { toFriendlyTime } from '@/common/lib/time/friendlyTime';
import type { CompanyClock } from '@/common/lib/time/timeFormatPreference';
import { getIsDebugTaskNamesEnabled } from '@/libs/web/debugTaskNames';
import { firstTextElement, iconGroupWidthVar, otherTextElement } from '../entityItem.css';
import { addStartTimeElement } from './addStartTimeElement';
import type { BoxEntity, BoxRecords } from './BoxItem';
import { getParents } from './getParents';
import { getClientText, getTimeoffTypeText } from './parentTexts';
import { SyncMark } from './SyncMark';

type TextRecords = Pick<BoxRecords, 'projects' | 'phases' | 'timeoffTypes'>;

const getTimeoffText = (
  { start_time, timeoff_type_id }: BoxEntity,
  { timeoffTypes }: TextRecords,
  companyPrefs: CompanyClock | undefined,
  isTimer?: boolean,
): string => {
  // The time is left out in a timer and without a start time; otherwise it leads, as in "1:30pm -
  // Vacation".
  const time = start_time && !isTimer ? `${toFriendlyTime(start_time, companyPrefs)} - ` : '';
  return `${time}${getTimeoffTypeText(timeoffTypes[Number(timeoff_type_id)])}`;
};

const getName = ({ name = '', task_name, logged_time_id, task_id, timeoff_id }: BoxEntity) => {
  // A task's name counts only for logged time, and an empty one falls back to `name`. With debug
  // names on, the result is never empty, so the phase's name no longer steps in for it.
  const ownName = (logged_time_id && task_name) || name;
  return getIsDebugTaskNamesEnabled() ? `[${task_id ?? timeoff_id}] ${ownName}` : ownName;
};

/** Name, project and client, as far as there are any. */
const getParts = (entity: BoxEntity, records: TextRecords, color?: string): ReactNode[] => {
  const { project, phase } = getParents(entity, records);
  const name = getName(entity);
  const eventName = entity.ext_calendar_event_name;
  const syncMark = entity.integration_status === 1 && <SyncMark color={color} />;
  const hasOwnName = Boolean(name || eventName);
  const parts: ReactNode[] = [];

  if (hasOwnName && syncMark) {
    parts.push(
      <>
        {eventName} {syncMark} {name}
      </>,
    );
  } else if (hasOwnName) parts.push(name || eventName);
  else if (phase?.phase_name) parts.push(phase.phase_name);

  // The mark goes here only if the name didn't already take it, so it can't appear twice.
  if (project?.project_name && syncMark && !hasOwnName) {
    parts.push(
      <>
        {syncMark} {project.project_name}
      </>,
    );
  } else if (project?.project_name) parts.push(project.project_name);

  const client = getClientText(project, phase);
  if (client) parts.push(client);
  return parts;
};

const getRows = (parts: ReactNode[], numRows: number): ReactNode[] => {
  // With name, project and client as parts, one row joins all three, two rows hold the name and
  // then "project, client" joined, and more give each part its own row. Zero rows are treated like
  // one.
  if (numRows <= 1) return [<JoinComponents key="all" components={parts} />];
  if (numRows > 2) return parts.map((part) => <> {part} </>);
  const [first, ...others] = parts;
  return others.length > 0 ? [first, <JoinComponents key="others" components={others} />] : parts;
};

/** The rows of text in an item's box; `iconGroupWidth` is what the icons take of the first. */
export const getTextElements = (
  entity: BoxEntity,
  numRows: number,
  iconGroupWidth: number,
  reduxData: TextRecords,
  companyPrefs?: CompanyClock,
  _suvSingleDay?: string | null,
  logTimeView?: boolean,
  color?: string,
  isTimer?: boolean,
): ReactNode[] => {
  const getTaskRows = () => {
    const parts = getParts(entity, reduxData, color);
    // Changes `parts` in place, so it has to run before they are divided into rows.
    if (!logTimeView && !isTimer) addStartTimeElement(entity, parts, companyPrefs);
    return getRows(parts, numRows);
  };
  const rows = entity.timeoff_id
    ? [getTimeoffText(entity, reduxData, companyPrefs, isTimer)]
    : getTaskRows();

  const firstRowStyle = { [iconGroupWidthVar]: `${iconGroupWidth}px` } as CSSProperties;
  return rows.map((row, index) => (
    <div
      // biome-ignore lint/suspicious/noArrayIndexKey: a row is told apart by nothing but its place
      key={index}
      className={index === 0 ? firstTextElement : otherTextElement}
      style={index === 0 ? firstRowStyle : undefined}
    >
      {row}
    </div>
  ));
};
