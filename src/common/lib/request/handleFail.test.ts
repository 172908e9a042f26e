import { expect, test } from 'vitest';
import { getErrorKey, getErrorMessage, handleFail } from './handleFail';
import { fakePublishedStore } from './testing/fakePublishedStore';

test('a notice names the failed action unless it has a message of its own', () => {
  const { actions } = fakePublishedStore();
  handleFail('saving');
  handleFail(null, '', { title: 'Notice', reloadLabel: 'Again' });
  expect(actions).toMatchObject([
    {
      modalSettings: {
        error: {
          title: 'Error',
          message: 'There was an error during saving, please refresh the page and try again.',
        },
        props: { submitLabel: 'Reload', cancelLabel: 'Close' },
      },
    },
    {
      modalSettings: {
        error: { title: 'Notice', message: '' },
        props: { submitLabel: 'Again' },
      },
    },
  ]);
});

test('any thrown value has a readable message', () => {
  const thrown = [new Error('A'), { message: 'B' }, 'text', 5, {}, { message: 5 }, null, undefined];
  expect(thrown.map(getErrorMessage)).toEqual(['A', 'B', '', '', '', '', '', '']);
  expect([getErrorKey({ code: 5 }, 'code'), getErrorKey({ code: 'x' }, 'code')]).toEqual(['', 'x']);
});
