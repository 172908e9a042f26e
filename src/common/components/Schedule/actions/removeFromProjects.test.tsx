import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import { fakePublishedStore } from '@/common/lib/request/testing/fakePublishedStore';
import { logger } from '@/libs/logger/logger';
import { removeFromProjects } from './removeFromProjects';

const PERSON = { people_id: 4, name: 'Ada <Moreau>' };
const PROJECTS = [
  { project_id: 1, project_name: 'Atlas' },
  { project_id: 2, project_name: 'Beacon' },
];

type Context = Parameters<typeof removeFromProjects>[0];

const remove = (tasks: Context['reduxData']['tasks'], projects = PROJECTS) => {
  const reduxDispatch = vi.fn(async () => {});
  const confirmDelete = vi.fn<Context['confirmDelete']>();
  removeFromProjects({
    reduxData: { tasks },
    reduxDispatch: reduxDispatch as unknown as Context['reduxDispatch'],
    confirmDelete,
  })(PERSON, projects);
  return { reduxDispatch, question: confirmDelete.mock.lastCall?.[0] };
};

const TASK = { people_ids: [4], project_id: 2 };

test.each([
  ['has tasks there', { 7: TASK }, PROJECTS, [true, 0]],
  ['may have some that aren’t loaded', null, PROJECTS, [true, 0]],
  ['has tasks elsewhere', { 7: TASK }, PROJECTS.slice(0, 1), [false, 1]],
  ['leaves nothing', { 7: TASK }, [], [false, 0]],
])('somebody who %s', (_who, tasks, projects, [isAsked, removals]) => {
  const { question, reduxDispatch } = remove(tasks, projects);
  expect([Boolean(question), reduxDispatch.mock.calls.length]).toEqual([isAsked, removals]);
});

test('the question names everything, and a refusal is told', async () => {
  const { actions } = fakePublishedStore();
  vi.spyOn(logger, 'error').mockImplementation(() => {});
  const { question, reduxDispatch } = remove({ 7: TASK });
  expect(question?.title).toBe('Remove from projects?');
  const text = renderToStaticMarkup(question?.message).replace(/<[^>]*>/g, ' ');
  for (const name of ['Ada &lt;Moreau&gt;', 'these projects', 'Atlas', 'Beacon']) {
    expect(text).toContain(name);
  }

  reduxDispatch.mockRejectedValue(new Error('Refused'));
  question?.onDelete();
  await vi.waitFor(() => expect(actions).toMatchObject([{ modalType: 'errorModal' }]));
});
