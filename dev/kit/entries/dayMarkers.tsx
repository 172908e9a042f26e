/*
 * Shows the markers that a day can carry: dots for holidays and milestones, their tooltip, and
 * lock signs. All dot and tooltip samples draw on one list of highlights, whose project_id and
 * phase_id lead to the colours and statuses in two lookup tables. The lock samples share one pair
 * of lock dates and differ only in the day they are given.
 */
import type { ReactNode } from 'react';
import { DateLockIndicator } from '@/common/components/elements/DateLockIndicator';
import DayDots from '@/common/components/elements/DayDots';
import DayTooltip from '@/common/components/elements/DayTooltip';
import LockIndicator from '@/common/components/elements/LockIndicator';
import { AccountType } from '@/libs/constants/accounts';
import { ProjectStatus } from '@/libs/types/project';
import { noop } from '@/libs/utils/noop';
import type { Highlight } from '@/ui/deprecated/DayMarkers/highlight';
import type { Entry } from '../Entry';

/**
 * The id field tells the kinds apart: holiday, regional holiday or milestone. Only milestones name
 * a project, and only one of them a phase; the long name tries out the width of the tooltip.
 */
const HIGHLIGHTS: Highlight[] = [
  { holiday_id: 1, name: 'Summer party' },
  { region_holiday_id: 2, timeoff_notes: 'Midsummer Day' },
  { milestone_id: 3, name: 'First templates', project_id: 1, phase_id: 5 },
  { milestone_id: 4, name: 'Opening night', project_id: 2 },
  {
    milestone_id: 5,
    name: 'All pages of the autumn catalogue are with the printer',
    project_id: 3,
  },
  { milestone_id: 6, name: 'Launch', project_id: 1 },
];

/**
 * Keyed by the project_id of the highlights, so an id used there needs an entry here. Colours are
 * hex digits without a leading hash.
 */
const PROJECTS = {
  1: { project_name: 'Website relaunch', color: '3451b2', status: ProjectStatus.Confirmed },
  2: { project_name: 'Audio guide', color: 'd24023', status: ProjectStatus.Tentative },
  3: { project_name: 'Autumn catalogue', color: '067a6f', status: ProjectStatus.Draft },
};
/**
 * Belongs to the first milestone, whose phase_id is 5.
 */
const PHASES = { 5: { color: 'ffb224', status: ProjectStatus.Confirmed } };

const admin = { account_tid: AccountType.Admin, account_id: 1 };

type DayProps = { width: number; justifyContent?: string; children: ReactNode };

/**
 * Its relative position makes it the reference for markers that are placed absolutely within it.
 */
const Day = ({ width, justifyContent = 'flex-end', children }: DayProps) => (
  <div
    style={{
      position: 'relative',
      display: 'flex',
      justifyContent,
      width,
      height: 24,
      background: '#F8F7F9',
    }}
  >
    {children}
  </div>
);

/**
 * Used directly as a map callback, so it takes the width alone and ignores the index. The width is
 * also the key, so widths in one list must differ.
 */
const dotsAt = (dayWidth: number) => (
  <Day key={dayWidth} width={dayWidth}>
    <DayDots highlights={HIGHLIGHTS} dayWidth={dayWidth} projects={PROJECTS} phases={PHASES} />
  </Day>
);

/**
 * Of the sample days, the 12th is the latest locked one, the 19th is the next to be locked, and
 * the 20th matches neither.
 */
const lock = { lockPeriodLatest: '2024-05-12', lockPeriodNext: '2024-05-19' };

/**
 * The report sample keeps the first two highlights, both holidays, so it needs no projects. Its
 * scale of 1 changes no size but makes the wrapper the containing block for fixed descendants. In
 * the calendar, the last two characters of the date give the day number, 2024-05-12 becoming 12.
 */
export default {
  title: 'Day markers',
  group: 'Shared widgets',
  isAlwaysLight: true,
  states: {
    'dots by the day’s width': [245, 150, 90, 27].map(dotsAt),
    'from the left, in a report': [
      <Day key="own" width={90} justifyContent="flex-start">
        <DayDots highlights={HIGHLIGHTS} dayWidth={90} projects={PROJECTS} logMyTimeView />
      </Day>,
      <div key="report" style={{ transform: 'scale(1)' }}>
        <Day width={50}>
          <DayDots highlights={HIGHLIGHTS.slice(0, 2)} dayWidth={50} reportsView />
        </Day>
      </div>,
    ],
    'milestones and holidays': (
      <DayTooltip
        highlights={HIGHLIGHTS}
        projects={PROJECTS}
        phases={PHASES}
        user={admin}
        onMilestoneClick={noop}
        closeTooltip={noop}
      />
    ),
    'locked, to be locked, neither': ['2024-05-12', '2024-05-19', '2024-05-20'].map((date) => (
      <LockIndicator key={date} currentDate={date} {...lock} alternateRendering="20" />
    )),
    'in a calendar': ['2024-05-12', '2024-05-19'].map((date) => (
      <div
        key={date}
        style={{ position: 'relative', width: 36, height: 36, fontSize: 13, textAlign: 'center' }}
      >
        {Number(date.slice(-2))}
        <DateLockIndicator currentDate={date} {...lock} />
      </div>
    )),
  },
} satisfies Entry;
