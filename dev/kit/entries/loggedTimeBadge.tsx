import { useState } from 'react';
import { Provider } from 'react-redux';
import type { Timer } from '@/libs/types/timer';
import { LoggedTimeBadge } from '@/page/components/LoggedTimeBadge/LoggedTimeBadge';
import { LoggedTimeBadgeContainer } from '@/page/components/LoggedTimeBadgeContainer/LoggedTimeBadgeContainer';
import { TimerStateButton } from '@/page/components/TimerStateButton';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import { colors } from '@/page/theme';
import type { Entry } from '../Entry';

const MINUTE = 60_000;
const timer: Timer = {
  _id: 'timer',
  active: false,
  start_timestamp: MINUTE,
  end_timestamp: 43 * MINUTE,
};

const Card = () => {
  const [store] = useState(() =>
    createTimerAppStore({
      timer: { ...createTimerAppStore().getState().timer, timers: [timer] },
    }),
  );
  const [isActive, setActive] = useState(true);
  return (
    <Provider store={store}>
      <div
        style={{
          position: 'relative',
          width: 288,
          height: 93,
          borderRadius: 3,
          background: colors.blue,
        }}
      >
        <LoggedTimeBadgeContainer
          activeTimer={isActive ? { _id: timer._id, active: true } : null}
          backgroundColor={colors.blue}
          color="#fff"
        />
        <TimerStateButton
          style={{ position: 'absolute', right: 8, bottom: 8 }}
          isActive={isActive}
          onStart={() => setActive(true)}
          onStop={() => setActive(false)}
        />
      </div>
    </Provider>
  );
};

export default {
  title: 'Logged time',
  group: 'Day',
  isAlwaysLight: true,
  states: {
    plain: <LoggedTimeBadge duration="00:42" />,
    'in the colours of a card': (
      <LoggedTimeBadge duration="102:30" backgroundColor={colors.blue} color="#fff" />
    ),
    'over a card, once it is stopped': <Card />,
  },
} satisfies Entry;
