/*
 * Renders one hook at a time over the state of a test company whose user is partly replaced, and
 * checks which source wins: a stored preference or its default, a person or the account.
 */
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import type { CurrentUser } from '@/libs/types/currentUser';
import { createTimerAppStore } from '../createTimerAppStore';
import { useUserAvatar, useUserPrefs } from '.';

const renderAs = <Result,>(user: Partial<CurrentUser>, useHook: () => Result) => {
  // The company store only supplies the state, which is preloaded into a store of the page's own
  // kind.
  const store = createTimerAppStore(createCompanyStore('Sam', { user }).getState());
  return renderHookForTest(useHook, undefined, ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  )).current;
};

test('stored preferences go before the defaults, whatever their value', () => {
  const defaults = renderAs({ prefs: {} }, useUserPrefs);
  expect(defaults.mobile_sked_view).toBe(1);
  // 0 is falsy, so a merge that went by truth and not by presence would bring the default 1 back.
  expect(renderAs({ prefs: { mobile_sked_view: 0 } }, useUserPrefs)).toEqual({
    ...defaults,
    mobile_sked_view: 0,
  });
  expect(renderAs({ prefs: {} }, () => useUserPrefs({ preventDefaults: true }))).toEqual({});
});

test('a user is shown as their person, a guest as their account', () => {
  const account = { name: 'Account', avatar_file: 'account.png' };
  const ofPerson = renderAs(account, useUserAvatar);
  expect(ofPerson.name).toMatch(/^Sam /);
  // With no `people_id` there is no person to look up, so both fields come from the account; the
  // render above shows that the same account gives way to a person.
  expect(renderAs({ ...account, people_id: null }, useUserAvatar)).toMatchObject({
    name: 'Account',
    url: 'account.png',
  });
});
