import type { ReactNode } from 'react';
import { act } from 'react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';
import type { PeopleAction } from '@/common/actions/people/actionRecords';
import { PEOPLE_DELETED, PEOPLE_UPDATED } from '@/common/actions/people/actionTypes';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { createTimerAppStore } from '../store/createTimerAppStore';
import { useOwnPersonId } from './useOwnPersonId';

const SAM = 4;

test('whose person is deleted is a guest until somebody adds them again', () => {
  const store = createTimerAppStore(createCompanyStore('Sam').getState());
  const hook = renderHookForTest(
    useOwnPersonId,
    undefined,
    ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  );
  const change = (action: PeopleAction) => act(() => void store.dispatch(action));
  const getOwnIds = () => [hook.current, store.getState().currentUser.people_id];
  expect(getOwnIds()).toEqual([SAM, SAM]);

  const { account_id } = store.getState().currentUser;
  change({ type: PEOPLE_DELETED, person: { people_id: SAM } });
  change({ type: PEOPLE_UPDATED, person: { people_id: 98, name: 'Nobody’s account' } });
  expect(getOwnIds()).toEqual([null, null]);
  change({ type: PEOPLE_UPDATED, person: { people_id: 99, name: 'Sam', account_id } });
  expect(getOwnIds()).toEqual([99, 99]);
});
