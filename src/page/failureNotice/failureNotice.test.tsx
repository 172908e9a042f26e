import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { expect, test, vi } from 'vitest';
import { LOST_CONNECTION } from '@/common/lib/request/handleError';
import { handleFail } from '@/common/lib/request/handleFail';
import { createReduxStore } from '@/common/store/createReduxStore';
import { FailureNoticeDialog } from './FailureNoticeDialog';
import { failureNotices } from './shownNotice';

test('a failure shows one notice, whatever the number of calls that met it; a lost connection none', () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  createReduxStore({ nothing: () => null }, {}, [failureNotices]);
  const page = document.body.appendChild(document.createElement('div'));
  act(() => createRoot(page).render(<FailureNoticeDialog />));
  const press = (label: string) =>
    act(() => [...page.querySelectorAll('button')].find((it) => it.textContent === label)?.click());

  act(() => {
    handleFail(null, LOST_CONNECTION, { title: 'Notice' });
    handleFail(null, 'Not saved', { title: 'Notice' });
    handleFail(null, 'Not saved, again');
  });
  expect(page.querySelectorAll('dialog[open]')).toHaveLength(1);
  expect(page.textContent).toContain('NoticeNot saved');
  expect(page.textContent).not.toContain('again');

  press('Close');
  expect(page.querySelector('dialog')).toBeNull();

  const reload = vi.spyOn(window.location, 'reload').mockImplementation(() => {});
  act(() => handleFail('a save'));
  press('Reload');
  expect(reload).toHaveBeenCalledOnce();
});
