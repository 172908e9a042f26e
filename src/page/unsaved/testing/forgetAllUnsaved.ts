import { act, renderHook } from '@testing-library/react';
import { forgetUnsaved, useUnsavedWork } from '../unsavedWork';

/** Else what one test leaves unsaved would be shown, and asked about, in the next. */
export const forgetAllUnsaved = (accountId?: number) => {
  const { result, unmount } = renderHook(() => useUnsavedWork(accountId));
  act(() => {
    for (const { unsaved } of result.current) forgetUnsaved(unsaved);
  });
  unmount();
};
