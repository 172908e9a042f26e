/*
 * Shows the schedule's insight badges: the bare badge in its four states, the badges that work out
 * their look from an insight, and the contents of their tooltips. The insights are made by entry,
 * which fills in the defaults, and PEOPLE holds five of them that are drawn once by capacity and
 * once by utilization. The bare badges and the tooltip contents get their numbers directly
 * instead.
 */
import { InsightBadge } from '@/common/components/Schedule/insights/InsightBadge';
import { InsightForLogTeam } from '@/common/components/Schedule/insights/InsightForLogTeam';
import { InsightForLogTeamTooltipContent } from '@/common/components/Schedule/insights/InsightForLogTeamTooltipContent';
import { InsightForProjectPlan } from '@/common/components/Schedule/insights/InsightForProjectPlan';
import { InsightForProjectPlanTooltipContent } from '@/common/components/Schedule/insights/InsightForProjectPlanTooltipContent';
import { InsightForSchedule } from '@/common/components/Schedule/insights/InsightForSchedule';
import { InsightForScheduleTooltipContent } from '@/common/components/Schedule/insights/InsightForScheduleTooltipContent';
import { createInsightsEntry } from '@/common/dunavo/Data/insights/createInsightsEntry';
import { noop } from '@/libs/utils/noop';
import { Tooltip } from '@/ui/components/Tooltip';
import type { Entry } from '../Entry';

/**
 * Calls createInsightsEntry anew each time and lays the given fields over the result. A caller
 * names just the numbers that matter to it, and entry({}) is the plain default.
 */
const entry = (fields: Partial<ReturnType<typeof createInsightsEntry>>) => ({
  ...createInsightsEntry(),
  ...fields,
});

/**
 * The numbers are set by hand and have to agree with each other. For free, 28 hours and 12 left
 * make 40. For uneven, 38 hours less 2 of overtime are 36, and 4 left make 40 again, so there is
 * room and overtime at once. For over, 43 hours are 3 more than 40, and that overtime is written
 * as -3.
 */
const PEOPLE = {
  free: entry({ capacity: 12, h: 28, totalCapacity: 40 }),
  full: entry({ h: 40, totalCapacity: 40 }),
  uneven: entry({ capacity: 4, h: 38, overtime: 2, totalCapacity: 40 }),
  over: entry({ h: 43, overtime: -3, totalCapacity: 40 }),
  away: entry({}),
};

/**
 * as const keeps the four words as literal types, which the badge's state can be checked against.
 * They also serve as keys and set the order of drawing.
 */
const states = ['neutral', 'info', 'warning', 'critical'] as const;

/**
 * The two formats and three insights give six log badges, whose keys stay apart because format, h
 * and logged are all in them. The tooltips are forced open, so what they tell is seen without a
 * pointer, and the gap and padding leave room for them on the right. The first one's 95 is 38 of
 * 40 hours in percent.
 */
export default {
  title: 'Insight badges',
  group: 'Schedule',
  isAlwaysLight: true,
  states: {
    badges: states.map((state) => <InsightBadge key={state} state={state} value="12" unit="h" />),
    waiting: states.map((state) => (
      <InsightBadge key={state} state={state} value="1,234.5" unit="h" isLoading />
    )),
    'hours that are left': Object.entries(PEOPLE).map(([name, insight]) => (
      <InsightForSchedule key={name} insight={insight} displayMetric="capacity" />
    )),
    'how full it is': Object.entries(PEOPLE).map(([name, insight]) => (
      <InsightForSchedule key={name} insight={insight} displayMetric="utilization" />
    )),
    'to log, logged, neither': (['decimal', 'time'] as const).flatMap((format) =>
      [entry({ h: 6.5, logged: 2 }), entry({ logged: 3.25 }), entry({})].map((insight) => (
        <InsightForLogTeam
          key={`${format}-${insight.h}-${insight.logged}`}
          insight={insight}
          hoursDisplayFormat={format}
          onClick={noop}
        />
      )),
    ),
    'in a project': (['allocation', 'utilization'] as const).map((metric) => (
      <InsightForProjectPlan key={metric} insight={PEOPLE.uneven} displayMetric={metric} />
    )),
    'what they tell': (
      <div style={{ display: 'flex', gap: 240, padding: '24px 260px 24px 0' }}>
        <Tooltip
          open
          placement="right"
          variant="warning"
          content={
            <InsightForScheduleTooltipContent
              scheduled={38}
              unscheduled={4}
              overtime={2}
              totalCapacity={40}
              utilization={95}
              displayMetric="capacity"
              displayUtilizationOvertime
            />
          }
        >
          <InsightBadge state="warning" value="4" unit="h" />
        </Tooltip>
        <Tooltip
          open
          placement="right"
          content={
            <InsightForLogTeamTooltipContent logged={2} toLog={6.5} hoursDisplayFormat="time" />
          }
        >
          <InsightBadge state="info" value="06:30" onClick={noop} />
        </Tooltip>
        <Tooltip
          open
          placement="right"
          content={
            <InsightForProjectPlanTooltipContent
              scheduled={38}
              utilization={85.5}
              totalCapacity={40}
              displayMetric="utilization"
              isForSingleProject
            />
          }
        >
          <InsightBadge state="neutral" value="85.5" unit="%" />
        </Tooltip>
      </div>
    ),
  },
} satisfies Entry;
