/*
 * Shows ErrorContent in two surroundings: with a current user in the frame's state, and with
 * AuthContext set to null. The nearest provider wins, so the null has to sit inside SignedInFrame
 * to reach ErrorContent.
 */
import { ErrorContent } from '@/page/components/ErrorContent';
import { AuthContext } from '@/page/contexts/auth/AuthContext';
import type { TimerAppState } from '@/page/state/timerAppState';
import type { Entry } from '../Entry';
import { SignedInFrame } from '../SignedInFrame';

/**
 * The cast lets account_id stand for a whole user.
 */
const currentUser = { account_id: 1 } as TimerAppState['currentUser'];

export default {
  title: 'Error screen',
  group: 'Screens',
  isAlwaysLight: true,
  states: {
    'Signed in': (
      <SignedInFrame state={{ currentUser }}>
        <ErrorContent />
      </SignedInFrame>
    ),
    'Around the whole page': (
      <SignedInFrame>
        <AuthContext value={null}>
          <ErrorContent />
        </AuthContext>
      </SignedInFrame>
    ),
  },
} satisfies Entry;
