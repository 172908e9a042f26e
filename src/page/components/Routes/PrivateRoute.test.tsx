import { screen } from '@testing-library/react';
import { MemoryRouter, useLocation, useNavigate } from 'react-router';
import { expect, test } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { entryOf } from '../../contexts/auth/testing/entryOf';
import type { AuthContextValue } from '../../contexts/auth/types';
import { PrivateRoute } from './PrivateRoute';

const entry = entryOf(1);

const Address = () => {
  const { pathname, state } = useLocation();
  const navigate = useNavigate();
  return (
    <button type="button" onClick={() => navigate(-1)}>
      {[pathname, state?.from.pathname].join(' from ')}
    </button>
  );
};

const renderAt = (path: string, auth: Partial<AuthContextValue>) =>
  renderInKit(
    <AuthContext value={auth as AuthContextValue}>
      <MemoryRouter initialEntries={['/reset-password', path]}>
        <PrivateRoute path="/" exact>
          Timeline
        </PrivateRoute>
        <PrivateRoute path="/company-select" skipCompanySelection>
          Companies
        </PrivateRoute>
        <Address />
      </MemoryRouter>
    </AuthContext>,
  );

test.each([
  ['/', { account: entry, accounts: [entry] }, 'Timeline/ from '],
  ['/', { account: null, accounts: [entry] }, '/login from /'],
  ['/company-select', { account: null, accounts: [entry] }, 'Companies/company-select from '],
  ['/company-select/1', { account: entry, accounts: [entry] }, 'Companies/company-select/1 from '],
  ['/company-select', { account: null, accounts: [] }, '/login from /company-select'],
  ['/elsewhere', { account: entry, accounts: [entry] }, '/elsewhere from '],
])('%s, signed in as %j', (path, auth, text) => {
  expect(renderAt(path, auth).container.textContent).toBe(text);
});

test('going back skips the path that was refused', async () => {
  const { user } = renderAt('/', { account: null, accounts: [] });
  await user.click(screen.getByRole('button'));
  expect(screen.getByRole('button').textContent).toBe('/reset-password from ');
});
