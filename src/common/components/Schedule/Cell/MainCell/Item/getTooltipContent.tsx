/*
 * Builds the tooltip of a task or time off, and the short message shown when an item can't be
 * linked. The tooltip's left side joins the texts of the item with slashes, led by its start time,
 * above an excerpt of the notes; the right side has icons for special states and the total hours.
 * Full days of time off take their hours from the row's working hours, and everything else from
 * the item itself.
 */
import type { ReactElement, ReactNode } from 'react';
import type { ScheduleEntity } from '@/common/dunavo/types/entities';
import type { RowMeta } from '@/common/dunavo/types/rowMeta';
import { getDisplayNotesExcerpt } from '@/common/lib/notes';
import type { LinkIneligibility } from '@/common/lib/scheduled/linkRules';
import type { CompanyClock } from '@/common/lib/time/timeFormatPreference';
import { isFullDayTimeoff } from '@/common/lib/timeoffs';
import { config } from '@/libs/config/config';
import { TaskStatusEnum } from '@/libs/constants/tasks';
import { TIME_FORMAT } from '@/libs/constants/time';
import { normalizeTime } from '@/libs/hours/durations';
import { cutDecimalValues } from '@/libs/utils/numbers';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import DunavoComplete from '@/ui/deprecated/Icons/icon-dunavo-complete';
import DunavoRepeat from '@/ui/deprecated/Icons/icon-dunavo-repeat';
import Link from '@/ui/deprecated/Icons/icon-link';
import SyncWhite from '@/ui/deprecated/Icons/icon-sync-white';
import { addStartTimeElement } from './box/addStartTimeElement';
import type { BoxEntity, BoxRecords } from './box/BoxItem';
import { getPathTexts, getTimeoffTypeText } from './box/parentTexts';
import {
  bottomHoverTooltip,
  linkEligibilityTooltip,
  tooltipHours,
  tooltipLeft,
  tooltipLeftContent,
  tooltipRight,
  tooltipRightSvg,
} from './entityItemTooltip.css';

type TooltipEntity = BoxEntity & Pick<ScheduleEntity, 'start_date'>;

type TooltipItem = { type: string; x?: number; entity: TooltipEntity };

type TooltipRecords = Pick<BoxRecords, 'projects' | 'phases' | 'timeoffTypes'>;

type WorkHours = Pick<RowMeta, 'getDailyWorkHours'>;

const ICON_COLOR = '#868686';

const getTimeoffTexts = ({ timeoff_type_id }: TooltipEntity, { timeoffTypes }: TooltipRecords) => {
  const type = timeoffTypes[Number(timeoff_type_id)];
  // An unknown type gives an empty list rather than an empty text, which is how `getTexts` knows
  // to leave out the time.
  return type ? [getTimeoffTypeText(type)] : [];
};

const getTaskTexts = (entity: TooltipEntity, records: TooltipRecords) =>
  getPathTexts(entity.name, entity, records);

const getTexts = (item: TooltipItem, reduxData: TooltipRecords, companyPrefs: CompanyClock) => {
  const { type, entity } = item;
  const isTimeoff = type === 'timeoff';
  // Both functions return a new array, so the start time can be added to it in place below.
  const texts: ReactNode[] = (isTimeoff ? getTimeoffTexts : getTaskTexts)(entity, reduxData);
  // A time alone would tell nothing of a time off.
  if (!isTimeoff || texts.length > 0) addStartTimeElement(entity, texts, companyPrefs);
  // A design task at nine reads "9am - Design / Website relaunch / Alder Books".
  return texts.join(' / ');
};

/**
 * Hours of one day, to be multiplied by the length afterwards.
 */
const getHoursPerDay = ({ type, x = 0, entity }: TooltipItem, rowMeta?: WorkHours | null) => {
  const isFullDay = type === 'timeoff' && isFullDayTimeoff(entity);
  // Without a row or a start date there are no working hours to look up, so the item's own hours
  // serve, or 0 if it has none.
  if (!isFullDay || !rowMeta || !entity.start_date) return entity.hours ?? 0;
  // The list is asked for by the start date, and `x` picks the item's day in it. That one day then
  // stands for all days of the time off.
  return rowMeta.getDailyWorkHours(entity.start_date)[x] ?? 0;
};

const getHours = (item: TooltipItem, rowMeta?: WorkHours | null): string => {
  // A length of 0 or none counts as one day, or the total would vanish. Three full days of 8 hours
  // give 24, and 0.333 hours over three days come out as 1.
  const total = cutDecimalValues(getHoursPerDay(item, rowMeta) * (item.entity.length || 1));
  // The same 7.5 hours read "07:30h" in the native timer app and "7.5h" elsewhere.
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
  // Tasks and time off keep their notes in different fields; the first that isn't empty is shown.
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

/**
 * Typed by plain strings so that any reason can be looked up, while `satisfies` still rejects a
 * key that isn't a known reason. A reason left out here compiles and simply shows no tooltip, as
 * with `IS_SELF`.
 */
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
