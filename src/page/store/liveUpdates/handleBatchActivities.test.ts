/*
 * Tests two paths of live updates on a page with a filled store. The first test sends a mixed
 * batch and checks the resulting records, their order and the number of times that subscribers are
 * told. The second checks which authors of a "seen" message let it mark a stored notification.
 */
import { expect, test, vi } from 'vitest';
import { liveUpdateSession } from '@/common/lib/request/liveUpdateSession';
import type { GenericLiveUpdate } from '@/libs/types/liveUpdate';
import { changeOf, createCompanyPage } from './testing/companyPage';

const DAYS = { start_date: '2024-03-13', end_date: '2024-03-14' };

// Covers each route through handleBatchActivities: schedule changes and deleted entries, plain
// changes, an import, and more new entries than are applied singly.
test('a batch is applied in its order, and subscribers hear of it once', () => {
  const page = createCompanyPage();
  const heard = vi.fn();
  page.subscribe(heard);
  const task = { task_id: 5001, project_id: 1, people_ids: [4], ...DAYS };
  const [entry, other] = Object.values(page.getState().loggedTimes.loggedTimes);
  // The newest first.
  const af_item = [
    changeOf('task', 'delete', { task_id: 5001 }),
    changeOf('logged_time', 'delete', { ...entry }),
    changeOf('logged_time', 'delete', { ...other }),
    changeOf('task', 'update', { ...task, task_id: 1001, task_name: 'Last' }),
    changeOf('task', 'update', { ...task, task_id: 1001, task_name: 'First' }),
    changeOf('task', 'create', task),
    changeOf('client', 'create', { client_id: 9, client_name: 'Quay' }),
    changeOf('people', 'create', { people_id: 77, first_name: 'Lea' }, { activity_mode: 'import' }),
    changeOf('phase', 'update', { phase_id: 11, project_id: 1, phase_name: 'Idea', ...DAYS }),
    changeOf('moon', 'update', {}),
    ...Array.from({ length: 30 }, (_each, index) => {
      const logged_time_id = `new${index}`;
      // Entries 0 to 19 belong to person 2 and entries 20 to 29 to person 4, all on project 3, so
      // both people are expected on that project below.
      const people_id = index < 20 ? 2 : 4;
      const fields = { people_id, project_id: 3, phase_id: 0, hours: 1, date: DAYS.start_date };
      return changeOf('logged_time', 'create', { logged_time_id, ...fields });
    }),
  ];
  const feedBefore = page.getState().activityData;
  page.notify({ type: 'task', action: 'replace', af_item });

  const { tasks, clients, people, phases, projects, loggedTimes, activityData } = page.getState();
  // The deletion is listed first and is therefore the newer change, so the creation further down
  // must not bring the task back.
  expect(tasks.tasks[5001]).toBeUndefined();
  // "First" stands after "Last" in the list and is thus older; the newer name has to win.
  expect(tasks.tasks[1001]).toMatchObject({ name: 'Last', ...DAYS });
  expect(clients.clients[9]).toMatchObject({ client_name: 'Quay' });
  expect(people.people[77]).toMatchObject({ name: 'Lea' });
  expect(phases.phases[11]).toMatchObject({ phase_name: 'Idea' });
  // A deleted entry may be gone or may remain in another form, as long as it is no longer a full
  // record.
  for (const deleted of [entry, other]) {
    expect(loggedTimes.loggedTimes[deleted?.logged_time_id ?? '']?.data_type).not.toBe('full');
  }
  // Thirty entries exceed the limit of 20 and go out in one action; the first and the last of them
  // show that none was cut off at the ends.
  expect(loggedTimes.loggedTimes).toMatchObject({ new0: { hours: 1 }, new29: { hours: 1 } });
  expect(projects.projects[3]?.people_ids).toEqual(expect.arrayContaining([2, 4]));
  expect(activityData).not.toBe(feedBefore);
  // Once for the records, once for the feed.
  expect(heard).toHaveBeenCalledTimes(2);
});

/**
 * A number here and the text '104' in the third case, so the comparison of accounts has to accept
 * both.
 */
const SAM = { account_id: 104 };

// The number is what the seen flag should become: 0 leaves the notification unseen, 1 marks it.
test.each<[string, object, number]>([
  ['marked on this page', { author_uuid: 'this-page', admin: SAM }, 0],
  ['marked in another window', { author_uuid: 'another', admin: SAM }, 1],
  ['marked by a session without a name', { admin: { account_id: '104' } }, 0],
  ['marked from outside', { external_source: 'calendar', admin: SAM }, 1],
])('a notice that was %s', (_what, author, expected) => {
  liveUpdateSession.uuid = 'this-page';
  const page = createCompanyPage();
  page.notify({ nf_item: { _id: 'n1', activity_id: 'a1', seen: false } });
  // Makes sure that the notification is stored, so that a 0 below means unseen and not absent.
  expect(page.getState().notifications.items).toHaveProperty('n1');
  const seen = { notification: { nf_ids_seen: ['n1'] }, ...author } as GenericLiveUpdate;
  page.receive(seen);
  const { seen: isSeen } = page.getState().notifications.items.n1 ?? {};
  // Number(undefined) is NaN, so a missing notification or flag fails both expectations instead of
  // passing as 0.
  expect(Number(isSeen)).toBe(expected);
});
