import { fireEvent, screen } from '@testing-library/react';
import { MemoryRouter, Route, Routes } from 'react-router';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { initializeTestConfigFor } from '@/common/lib/request/testing/initializeTestConfig';
import { renderInKit } from '@/ui/testing/renderInKit';
import { ResetPassword } from '.';

const UNABLE = 'Unable to reset password.';
const SENT = 'Sent to your email!';

const fetchAnswer = vi.fn<typeof fetch>();

beforeAll(() => initializeTestConfigFor('https://app.example'));
beforeEach(() => {
  fetchAnswer.mockReset();
  vi.stubGlobal('fetch', fetchAnswer);
});

const openScreen = () => {
  const { user } = renderInKit(
    <MemoryRouter initialEntries={['/', '/login', '/reset-password']} initialIndex={2}>
      <Routes>
        <Route path="/login" element="The sign-in screen" />
        <Route path="/reset-password" element={<ResetPassword />} />
      </Routes>
    </MemoryRouter>,
  );
  return { user, field: screen.getByLabelText<HTMLInputElement>('Email address') };
};

const answerWith = (status: number) => new Response('{"error":"?"}', { status });

test.each([
  ['   ', 'Please fill in your email address.'],
  ['ann@north.example ', 'Please enter a valid email address.'],
])('"%s" is not sent: %s', async (typed, fault) => {
  const { user, field } = openScreen();
  await user.type(field, typed);
  await user.click(screen.getByText('Send me reset instructions'));
  await screen.findByText(fault);
  expect(document.activeElement).toBe(field);
  expect(fetchAnswer).not.toHaveBeenCalled();

  await user.type(field, 'a');
  expect(screen.queryByText(fault)).toBeNull();
});

test('the address goes out as a form field, once, and the confirmation leads back', async () => {
  const { user, field } = openScreen();
  let answer: (response: Response) => void = () => expect.unreachable();
  fetchAnswer.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await user.type(field, 'ann+time@north.example{Enter}{Enter}');
  fireEvent.click(screen.getByText('Send me reset instructions'));
  answer(answerWith(200));
  await screen.findByText(SENT);

  expect(fetchAnswer.mock.calls).toEqual([
    [
      'https://app.example/reset/request',
      {
        method: 'POST',
        headers: {
          'Content-Type': 'application/x-www-form-urlencoded',
          'Cache-Control': 'no-cache',
        },
        body: 'Account%5Bemail%5D=ann%2Btime%40north.example',
      },
    ],
  ]);
  await user.click(screen.getByText('Back to sign in'));
  expect(screen.getByText('The sign-in screen')).toBeTruthy();
});

test.each([
  [404, SENT],
  [422, SENT],
  [401, UNABLE],
  [403, UNABLE],
  [429, UNABLE],
  [500, UNABLE],
  ['no answer', UNABLE],
])('%s: %s', async (answer, text) => {
  const { user, field } = openScreen();
  if (typeof answer === 'number') fetchAnswer.mockResolvedValue(answerWith(answer));
  else fetchAnswer.mockRejectedValue(new TypeError('Failed to fetch'));
  await user.type(field, 'ann@north.example{Enter}');
  await screen.findByText(text);
  if (text === SENT) return;

  expect(field.value).toBe('ann@north.example');
  fetchAnswer.mockResolvedValue(answerWith(200));
  await user.type(field, '{Enter}');
  await screen.findByText(SENT);
});
