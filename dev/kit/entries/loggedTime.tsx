import { type ReactNode, useState } from 'react';
import LoggedTimeItem, {
  getTooltipContent,
} from '@/common/components/Schedule/Cell/MainCell/Item/LoggedTimeItem';
import {
  itemActions,
  itemRecords,
  makeLoggedTimeItem,
  makeOfferedItem,
  personRow,
} from '@/common/components/Schedule/testing/entityItems';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import { AccountType } from '@/libs/constants/accounts';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar';
import type { Entry } from '../Entry';
import { ScheduleFrame } from '../ScheduleFrame';
import { useWebApp } from '../schedule/useWebApp';

/** Of the view in which people log their own time. */
const HOUR_HEIGHT = 64;
const NARROWEST_DAY = 140;

const InWebApp = ({ children }: { children: ReactNode }) => {
  useWebApp();
  return <SnackbarProvider>{children}</SnackbarProvider>;
};

const decimals: Properties['reduxData'] = {
  ...itemRecords,
  user: { ...itemRecords.user, prefs: { duration_display_format: { label: 'Decimal', value: 0 } } },
};

type Properties = Partial<Parameters<typeof LoggedTimeItem>[0]> & { isReadOnly?: boolean };

const draw = (
  key: string,
  item: CellItemOf<'loggedTime'>,
  { dayWidth = 245, hourHeight = HOUR_HEIGHT, isReadOnly, ...properties }: Properties = {},
) => (
  <InWebApp key={key}>
    <ScheduleFrame width={dayWidth} height={Math.max((item.h ?? 0) * hourHeight, 24) + 4}>
      <LoggedTimeItem
        {...{ item, dayWidth, hourHeight }}
        row={personRow}
        reduxData={itemRecords}
        actions={isReadOnly ? { ...itemActions, isItemEditable: () => false } : itemActions}
        {...properties}
      />
    </ScheduleFrame>
  </InWebApp>
);

const inDecimals = { logMyTimeView: true, reduxData: decimals };

const HOURS = [0.25, 0.5, 0.75, 1, 2];

/** Takes one entry after another; the first try of each fails. */
const Logging = ({ reduxData }: Pick<Properties, 'reduxData'>) => {
  const [news, setNews] = useState<string[]>([]);
  const [item] = useState(() => makeOfferedItem(1));
  const logTime = async (_: unknown, hours: number) => {
    setNews((lines) => [...lines, `logged ${hours}`]);
    if (hours === 3) throw new Error('Not this one');
  };
  return (
    <div>
      {draw('form', item, {
        actions: {
          ...itemActions,
          logTime,
          setDragItem: () => setNews((lines) => [...lines, 'dragged']),
        },
        logMyTimeView: true,
        reduxData,
      })}
      <output style={{ display: 'block', marginTop: 8 }}>{news.join(', ') || 'Nothing yet'}</output>
    </div>
  );
};

const member = { ...itemRecords.user, account_type_id: AccountType.Member, people_id: 7 };

const notes = 'Start with the shop.\nThe blog can wait until all covers are there.';

const Tooltip = ({ fields }: { fields: Parameters<typeof makeLoggedTimeItem>[0] }) => (
  <div style={{ padding: 10, background: 'white', boxShadow: '0 1px 8px #0003' }}>
    {getTooltipContent(makeLoggedTimeItem(fields), itemRecords)}
  </div>
);

export default {
  title: 'Logged time in the grid',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'A box cuts off what it has no room for.',
  states: {
    'entries: plain, running, locked': [
      draw('plain', makeLoggedTimeItem()),
      draw('running', makeLoggedTimeItem({}, { hasActiveTimer: true })),
      draw('locked', makeLoggedTimeItem({}, { isInLockPeriod: true }), {
        isReadOnly: true,
        reduxData: { ...itemRecords, user: member },
      }),
    ],
    'selected, archived, filtered out': [
      draw('selected', makeLoggedTimeItem({}, { key: 'selected' })),
      draw('archived', makeLoggedTimeItem({ project_id: 2 })),
      draw('filtered', makeLoggedTimeItem(), { reduxData: { ...itemRecords, filters: [{}] } }),
    ],
    'in a week, in low rows, in a month': [
      draw('week', makeLoggedTimeItem(), { dayWidth: 90 }),
      draw('low', makeLoggedTimeItem(), { dayWidth: 90, hourHeight: 16 }),
      draw('month', makeLoggedTimeItem(), { dayWidth: 27 }),
    ],
    'offered, ¼ to 2 hours': HOURS.map((hours) =>
      draw(`${hours}`, makeOfferedItem(hours), { logMyTimeView: true }),
    ),
    'the same in decimal hours': HOURS.map((hours) =>
      draw(`${hours}`, makeOfferedItem(hours), inDecimals),
    ),
    'offered to others, to who may not log, on the narrowest day': [
      draw('others', makeOfferedItem(1)),
      draw('clock', makeOfferedItem(1), { logMyTimeView: true, isReadOnly: true }),
      draw('decimal', makeOfferedItem(1), { ...inDecimals, isReadOnly: true }),
      draw('week', makeOfferedItem(1), { logMyTimeView: true, dayWidth: NARROWEST_DAY }),
      draw('decimal week', makeOfferedItem(1), { ...inDecimals, dayWidth: NARROWEST_DAY }),
    ],
    'logged by hand': <Logging reduxData={itemRecords} />,
    'logged by hand, in decimal hours': <Logging reduxData={decimals} />,
    tooltips: [
      <Tooltip key="short" fields={{ task_name: 'Call' }} />,
      <Tooltip key="phase" fields={{ task_name: '', phase_id: 5 }} />,
      <Tooltip key="notes" fields={{ notes }} />,
      <Tooltip
        key="long"
        fields={{ task_name: 'All pages of the autumn catalogue are with the printer', notes }}
      />,
    ],
  },
} satisfies Entry;
