import { MemoryRouter } from 'react-router';
import { noop } from '@/libs/utils/noop';
import { ResetPassword } from '@/page/routes/ResetPassword';
import { ResetConfirmation } from '@/page/routes/ResetPassword/ResetConfirmation';
import type { Entry } from '../Entry';
import { WindowFrame } from '../WindowFrame';

const sendForm = (holder: HTMLElement | null) => holder?.querySelector('button')?.click();

export default {
  title: 'Password reset',
  group: 'Screens',
  isAlwaysLight: true,
  states: {
    form: (
      <WindowFrame>
        <MemoryRouter>
          <ResetPassword />
        </MemoryRouter>
      </WindowFrame>
    ),
    'no address': (
      <WindowFrame>
        <MemoryRouter>
          <div ref={sendForm} style={{ display: 'contents' }}>
            <ResetPassword />
          </div>
        </MemoryRouter>
      </WindowFrame>
    ),
    confirmation: (
      <WindowFrame>
        <ResetConfirmation onBack={noop} />
      </WindowFrame>
    ),
  },
} satisfies Entry;
