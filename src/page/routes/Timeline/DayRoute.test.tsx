import { act, screen } from '@testing-library/react';
import { MemoryRouter, useNavigate } from 'react-router';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { entryOf } from '../../contexts/auth/testing/entryOf';
import type { AuthContextValue } from '../../contexts/auth/types';
import { DayRoute } from './DayRoute';

const catchUp = vi.hoisted(() => vi.fn());
vi.mock('../../store/liveUpdates/catchUp', () => ({ catchUp }));
vi.mock('../../store/storeAccess', () => ({ useTimerAppDispatchStrict: () => vi.fn() }));

const [IDA, SAM] = [entryOf(1), entryOf(1, { account: { id: 11 } })];
let toDay: () => void;

const Page = ({ auth }: { auth: Partial<AuthContextValue> }) => {
  const navigate = useNavigate();
  toDay = () => navigate('/');
  return (
    <AuthContext value={auth as AuthContextValue}>
      <DayRoute>
        <input aria-label="Notes" />
      </DayRoute>
    </AuthContext>
  );
};

test.each([
  ['the same person', IDA, 'Half a sen'],
  ['nobody else', SAM, ''],
])('what was typed waits for %s', async (_who, returning, found) => {
  const getPage = (auth: Partial<AuthContextValue>) => (
    <MemoryRouter>
      <Page auth={auth} />
    </MemoryRouter>
  );
  const { user, rerender } = renderInKit(getPage({ account: IDA }));
  await user.type(screen.getByLabelText('Notes'), 'Half a sen');

  rerender(getPage({ account: null, interrupted: IDA }));
  expect(screen.getByLabelText('Notes').closest('[inert]')).not.toBeNull();
  screen.getByLabelText('Notes').blur();
  if (returning !== IDA) rerender(getPage({ account: null }));
  rerender(getPage({ account: returning }));
  act(toDay);
  expect(screen.getByLabelText('Notes').closest('[inert]')).toBeNull();
  expect(screen.getByLabelText<HTMLInputElement>('Notes').value).toBe(found);
  expect(document.activeElement === screen.getByLabelText('Notes')).toBe(returning === IDA);
  expect(catchUp).toHaveBeenCalledTimes(returning === IDA ? 1 : 0);
});
