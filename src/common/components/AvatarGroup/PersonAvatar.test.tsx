/*
 * Runs `PersonAvatar` against a store with two people and two accounts, with uploads and fetch
 * calls recorded by fakes. The tests cover which record is shown, when a chosen photo is sent, and
 * what survives when the same instance gets other ids. Changes are made through the component's
 * ref, without opening the dialog.
 */
import { screen } from '@testing-library/react';
import { act, type ComponentProps, createRef } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { fakeFetch, type RecordedCall } from '@/common/lib/request/testing/fakeFetch';
import { type FakeXhr, fakeUploads } from '@/common/lib/request/testing/fakeUploads';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { listCalls } from '@/common/lib/request/testing/listCalls';
import { createSignedInStore } from '@/common/store/testing/createSignedInStore';
import { DEFAULT_AVATAR_URL } from '@/libs/constants/avatar';
import type { Account } from '@/libs/types/account';
import type { Person } from '@/libs/types/person';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar';
import { renderInKit } from '@/ui/testing/renderInKit';
import PersonAvatar, { type PersonAvatarBase } from './PersonAvatar';

type Props = ComponentProps<typeof PersonAvatar>;

const PHOTO = { dataUrl: 'data:image/png;base64,AAAA', blob: new Blob(['photo']) };

/**
 * Photos go out as uploads and removals as fetch calls, so they are recorded apart. Both are
 * renewed before each test.
 */
let uploads: FakeXhr[];
let calls: RecordedCall[];

beforeAll(initializeTestConfig);
beforeEach(() => {
  uploads = fakeUploads();
  calls = fakeFetch(() => ({ json: { filename: '' } }));
});

/**
 * Ann is linked to account 11, whose name and picture differ from hers, so the output tells which
 * record was used. Bob has only the default picture, and account 12 belongs to nobody in `people`.
 */
const draw = (props: Props) => {
  const store = createSignedInStore({
    people: {
      people: {
        1: { people_id: 1, name: 'Ann Lee', account_id: 11, avatar_file: 'ann.png' } as Person,
        2: { people_id: 2, name: 'Bob Ray', avatar_file: DEFAULT_AVATAR_URL } as Person,
      },
      loadState: 'LOADED',
    },
    accounts: {
      accounts: {
        11: { account_id: 11, name: 'ann', avatar: 'account.png' } as Account,
        12: { account_id: 12, name: 'Dana Fox', avatar: 'dana.png' } as Account,
      },
    },
  });
  const ref = createRef<PersonAvatarBase>();
  const wrap = (each: Props) => (
    <Provider store={store}>
      <SnackbarProvider>
        <PersonAvatar {...each} ref={ref} />
      </SnackbarProvider>
    </Provider>
  );
  const { container, rerender } = renderInKit(wrap(props));
  const getPhoto = () => container.querySelector('img')?.getAttribute('src');
  return {
    // The async `act` waits for the save and the state updates that follow it.
    choose: (change: object) => act(async () => ref.current?.onAvatarChange(change)),
    save: (ids: object) => act(async () => ref.current?.save(ids)),
    // Renders into the same tree, so the instance keeps its state and must sort out by itself what
    // still applies.
    change: (next: Props) => rerender(wrap(next)),
    getPhoto,
    getShown: () => `${getPhoto()} ${container.querySelector('.initials')?.textContent}`,
  };
};

const getNotices = () => screen.queryAllByRole('status').map((each) => each.textContent);
/**
 * Reads the owner out of the recorded request; an id that is missing appears there as "null".
 */
const getUploadOwners = () =>
  uploads.map(({ request }) => /people_id=\w+&account_id=\w+/.exec(request)?.[0]);

// A person wins over an account, also when found through the account alone, as in the second row.
// Person 9 isn't in the store, so the third row falls back to account 12.
test.each<[Props, string]>([
  [{ personId: 1, accountId: 12 }, 'ann.png AL'],
  [{ accountId: 11 }, 'ann.png AL'],
  [{ personId: 9, accountId: 12 }, 'dana.png DF'],
  [{ personId: 2 }, 'undefined BR'],
  [{ personId: 1, overrideName: 'Zoe' }, 'ann.png Z'],
  [{ personId: 1, name: 'Yves' }, 'ann.png Y'],
  [{ overrideName: 'New Person' }, 'undefined NP'],
])('%j shows %s', (props, expected) => {
  expect(draw(props).getShown()).toBe(expected);
});

test('a new photo goes to the service at once, a removal too', async () => {
  const { choose, getPhoto } = draw({ personId: 1 });
  await choose(PHOTO);
  expect([getUploadOwners(), getPhoto()]).toEqual([['people_id=1&account_id=11'], PHOTO.dataUrl]);
  await choose({});
  expect(listCalls(calls)).toMatchObject([['DELETE avatars', { people_id: 1 }]]);
  expect(getPhoto()).toBe(undefined);
  expect(getNotices()).toEqual(['Avatar updated.', 'Avatar deleted.']);
});

// Person 7 never gets into the store, so the id has to come with `save`. The second `save` sends
// nothing, because the first cleared the pending photo.
test('the photo of a new person waits for the person, also when its id comes first', async () => {
  const { choose, save, change, getPhoto } = draw({ overrideName: 'New' });
  await choose(PHOTO);
  expect([getUploadOwners(), getNotices()]).toEqual([[], []]);
  change({ personId: 7, overrideName: 'New' });
  expect(getPhoto()).toBe(PHOTO.dataUrl);
  await save({ person_id: 7 });
  await save({ person_id: 7 });
  expect(getUploadOwners()).toEqual(['people_id=7&account_id=null']);
});

test.each<[Props, string[]]>([
  [{ personId: 2 }, ['people_id=2&account_id=null']],
  [{ overrideName: 'New' }, []],
])('after it was given %j, nothing of the former person is left', async (next, owners) => {
  const { choose, change, getPhoto } = draw({ personId: 1 });
  await choose(PHOTO);
  // Emptied in place, since the fake goes on filling this same array.
  uploads.length = 0;
  change(next);
  expect(getPhoto()).toBe(undefined);
  await choose(PHOTO);
  expect(getUploadOwners()).toEqual(owners);
});
