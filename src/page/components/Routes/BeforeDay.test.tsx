import { act, screen } from '@testing-library/react';
import { useState } from 'react';
import { MemoryRouter, Route, Routes } from 'react-router';
import { expect, test } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { entryOf } from '../../contexts/auth/testing/entryOf';
import type { AuthContextValue } from '../../contexts/auth/types';
import { BeforeDay } from './BeforeDay';

let signIn: () => void;

const Page = ({ isSignedIn }: { isSignedIn: boolean }) => {
  const [account, setAccount] = useState(isSignedIn ? entryOf(1) : null);
  signIn = () => setAccount(entryOf(1));
  return (
    <AuthContext value={{ account } as AuthContextValue}>
      <MemoryRouter initialEntries={['/login']}>
        <Routes>
          <Route path="/" element="The day" />
          <Route path="/login" element={<BeforeDay>Sign in</BeforeDay>} />
        </Routes>
      </MemoryRouter>
    </AuthContext>
  );
};

test('whoever is signed in is sent back to the day', () => {
  renderInKit(<Page isSignedIn />);
  screen.getByText('The day');
});

test('whoever signs in stays until the screen has done its part', () => {
  renderInKit(<Page isSignedIn={false} />);
  act(signIn);
  expect(screen.queryByText('The day')).toBeNull();
  screen.getByText('Sign in');
});
