import type { ReactElement, ReactNode } from 'react';
import type { RowMeta } from '@/common/dunavo/types/rowMeta';
import { getDisplayNotesExcerpt } from '@/common/lib/notes';
import type { LinkIneligibility } from '@/common/lib/scheduled/linkRules';
import { normalizeTime, roundToTwoDecimals } from '@/common/lib/time';
import type { CompanyClock } from '@/common/lib/time/timeFormatPreference';
import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import { NO_CLIENT } from '@/common/selectors/projects/projects';
import { config } from '@/libs/config/config';
import { TaskStatusEnum } from '@/libs/constants/tasks';
import { TIME_FORMAT } from '@/libs/constants/time';
import type { DateText } from '@/libs/types/dateText';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import DunavoComplete from '@/ui/deprecated/Icons/icon-dunavo-complete';
import DunavoRepeat from '@/ui/deprecated/Icons/icon-dunavo-repeat';
import Link from '@/ui/deprecated/Icons/icon-link';
import SyncWhite from '@/ui/deprecated/Icons/icon-sync-white';
import { addStartTimeElement } from './box/addStartTimeElement';
import { isArchived } from './box/isArchived';
import {
  bottomHoverTooltip,
  linkEligibilityTooltip,
  tooltipHours,
  tooltipLeft,
  tooltipLeftContent,
  tooltipRight,
  tooltipRightSvg,
} from './entityItemTooltip.css';

type Id = number | string | null;

type TooltipEntity = {
  timeoff_type_id?: number | null;
  project_id?: Id;
  phase_id?: Id;
  name?: string | null;
  start_time?: string | null;
  start_date?: DateText | null;
  /** Per day. */
  hours?: number | null;
  full_day?: boolean | 0 | 1 | null;
  length?: number;
  notes?: string | null;
  timeoff_notes?: string | null;
  integration_status?: number | null;
  repeat_state?: number | null;
  root_task_id?: Id;
  status?: number;
};

type TooltipItem = { type: string; x?: number; entity: TooltipEntity };

type ById<Item> = Readonly<Record<number, Item | undefined>>;

type TooltipRecords = {
  timeoffTypes: ById<{ timeoff_type_name: string; active?: unknown }>;
  projects: ById<{ project_name?: string; client_name?: string; active?: unknown }>;
  phases: ById<{ phase_id?: unknown; phase_name?: string; active?: unknown }>;
};

type WorkHours = Pick<RowMeta, 'getDailyWorkHours'>;

const ICON_COLOR = '#868686';

const getTimeoffTexts = ({ timeoff_type_id }: TooltipEntity, { timeoffTypes }: TooltipRecords) => {
  const type = timeoffTypes[Number(timeoff_type_id)];
  if (!type) return [];
  return [type.active ? type.timeoff_type_name : `${type.timeoff_type_name} (Archived)`];
};

const getTaskTexts = (entity: TooltipEntity, { projects, phases }: TooltipRecords) => {
  const project = projects[Number(entity.project_id)];
  const phase = entity.phase_id ? phases[Number(entity.phase_id)] : undefined;
  const client = project?.client_name === NO_CLIENT ? undefined : project?.client_name;
  return [
    entity.name || phase?.phase_name,
    project?.project_name,
    [client, isArchived(project, phase) && '(Archived)'].filter(Boolean).join(' '),
  ].filter(Boolean);
};

const getTexts = (item: TooltipItem, reduxData: TooltipRecords, companyPrefs: CompanyClock) => {
  const { type, entity } = item;
  const isTimeoff = type === 'timeoff';
  const texts: ReactNode[] = (isTimeoff ? getTimeoffTexts : getTaskTexts)(entity, reduxData);
  // A time alone would tell nothing of a time off.
  if (!isTimeoff || texts.length > 0) addStartTimeElement(entity, texts, companyPrefs);
  return texts.join(' / ');
};

const getHoursPerDay = ({ type, x = 0, entity }: TooltipItem, rowMeta?: WorkHours | null) => {
  const isFullDay = type === 'timeoff' && isFullDayTimeoff(entity);
  if (!isFullDay || !rowMeta || !entity.start_date) return entity.hours ?? 0;
  return rowMeta.getDailyWorkHours(entity.start_date)[x] ?? 0;
};

const getHours = (item: TooltipItem, rowMeta?: WorkHours | null): string => {
  const total = roundToTwoDecimals(getHoursPerDay(item, rowMeta) * (item.entity.length || 1));
  const format = config.isNativeTimerApp ? TIME_FORMAT.time : TIME_FORMAT.decimal;
  return `${normalizeTime(total, format)}h`;
};

/** What the tooltip of a task or time off tells. */
const getTooltipContent = (
  item: TooltipItem,
  rowMeta: WorkHours | null | undefined,
  reduxData: TooltipRecords,
  companyPrefs: CompanyClock,
): ReactElement => {
  const { entity } = item;
  const notes = entity.notes || entity.timeoff_notes;
  const icon = { color: ICON_COLOR, className: tooltipRightSvg };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: keeps presses from the item that it belongs to
    <div
      className={bottomHoverTooltip}
      data-istimeoff={item.type === 'timeoff'}
      onMouseDown={preventDefaultAndStopPropagation}
    >
      <div className={tooltipLeft}>
        {getTexts(item, reduxData, companyPrefs)}
        {notes && <p className={tooltipLeftContent}>{getDisplayNotesExcerpt({ notes })}</p>}
      </div>
      <div className={tooltipRight}>
        {entity.integration_status === 1 && <SyncWhite {...icon} />}
        {Number(entity.repeat_state) > 0 && <DunavoRepeat {...icon} />}
        {Number(entity.root_task_id) > 0 && <Link size={12} {...icon} />}
        {entity.status === TaskStatusEnum.Complete && <DunavoComplete {...icon} />}
        <span className={tooltipHours}>{getHours(item, rowMeta)}</span>
      </div>
    </div>
  );
};

const INELIGIBILITY_MESSAGES: Partial<Record<string, string>> = {
  NOT_TASK: 'You can only link tasks together',
  HAS_PARENT: 'This task already has a parent',
  IS_SYNCED: 'Synced tasks cannot be linked',
  IS_REPEAT: 'Repeating tasks cannot be linked',
  IS_IN_PAST: 'Tasks with an earlier start date cannot be linked',
  DIFF_PHASE: 'Linked tasks must be in the same phase',
  DIFF_PROJECT: 'Linked tasks must be in the same project',
} satisfies Partial<Record<LinkIneligibility, string>>;

/** Why the item can't be linked; nothing where that needs no words. */
export const getLinkIneligibleTooltip = (reason: string): ReactElement | undefined => {
  const message = INELIGIBILITY_MESSAGES[reason];
  if (!message) return undefined;
  return <div className={linkEligibilityTooltip}>{message}</div>;
};

export default getTooltipContent;
