/*
 * Shows the date row and the hours row of a day's header together, inside a frame that is signed
 * in with two accounts. Header fills in quiet defaults, so that each state names only what
 * differs, such as the date or the visible week.
 */
import type { ComponentProps } from 'react';
import type { AccountEntry } from '@/libs/types/accountEntry';
import { noop } from '@/libs/utils/noop';
import TopDatePreview from '@/page/components/TimerSingleDayView/TopDatePreview';
import { TopHoursPreview } from '@/page/components/TimerSingleDayView/TopHoursPreview';
import type { Entry } from '../Entry';
import { SignedInFrame } from '../SignedInFrame';

/**
 * A fixed day for both the shown date and today, so the samples don't change with the clock.
 */
const TODAY = '2024-05-15';

/** The header only counts them. */
const TEAM = {} as AccountEntry;

type HeaderProps = Partial<ComponentProps<typeof TopDatePreview>> & {
  hours?: ComponentProps<typeof TopHoursPreview>;
};

/**
 * The props are spread over the defaults, but today stays put unless a state passes it. With the
 * lock reaching to 10 May, 3 May falls inside it and 13 May after it.
 */
const Header = ({ hours = { loggedHours: 0, tasksLength: 3 }, ...props }: HeaderProps) => (
  <SignedInFrame auth={{ accounts: [TEAM, TEAM] }}>
    <TopDatePreview
      date={TODAY}
      today={TODAY}
      isDatesVisible={false}
      loggedTimeLockPeriodDates={{ latest: '2024-05-10' }}
      toggleDates={noop}
      toToday={noop}
      addNewTask={noop}
      togglePreferences={noop}
      toggleCompanySelect={noop}
      {...props}
    />
    <TopHoursPreview {...hours} />
  </SignedInFrame>
);

export default {
  title: 'Header of the day',
  group: 'Day',
  isAlwaysLight: true,
  states: {
    today: <Header hours={{ loggedHours: 13_680_000, tasksLength: 4 }} />,
    'a locked day': <Header date="2024-05-03" hours={{ loggedHours: 0, tasksLength: 1 }} />,
    'with the week': <Header date="2024-05-13" isDatesVisible />,
    'today, with the week': <Header isDatesVisible />,
  },
} satisfies Entry;
