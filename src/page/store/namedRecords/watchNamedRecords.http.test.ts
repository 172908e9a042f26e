import { beforeEach, expect, test, vi } from 'vitest';
import { fetchLoggedTime } from '@/common/actions';
import { ensurePhasesLoaded } from '@/common/actions/phases/loadPhases';
import { ensureProjectsLoaded } from '@/common/actions/projects/loadProjects';
import { serveCompany } from '@/common/store/testing/serveCompany';
import { logger } from '@/libs/logger/logger';
import type { TimerAppStore } from '../createTimerAppStore';
import { signInToPage } from '../testing/signInToPage';
import { watchNamedRecords } from './watchNamedRecords';

const TODAY = '2024-03-13';
const EMAIL = 'olivia@harbourlane.example';
const getService = serveCompany({ today: TODAY });

beforeEach(() => {
  // What any page asks beyond these lists, the stand-in may not know.
  vi.spyOn(logger, 'error').mockReturnValue();
  vi.stubGlobal('window', new EventTarget());
});

const reloadLists = ({ dispatch }: TimerAppStore) =>
  Promise.all([
    dispatch(ensureProjectsLoaded({ forceLoad: true })),
    dispatch(ensurePhasesLoaded({ forceLoad: true })),
  ]);

/** Logs Sam an hour on so many new projects, which are then archived. */
const logOnArchived = async (count: number) => {
  const change = async (method: string, path: string, body: object) =>
    Object(await getService().changeAs({ email: EMAIL, method, path, body }));
  const ids: number[] = [];
  for (let place = 0; place < count; place += 1) {
    const { project_id } = await change('POST', 'projects', { name: `Archived ${place}` });
    const entry = { people_id: 4, date: TODAY, hours: 1, project_id, task_name: `${place}` };
    await change('POST', 'logged-time', entry);
    await change('PATCH', `projects/${project_id}`, { active: 0 });
    ids.push(project_id);
  }
  return ids;
};

test.each([
  ['a few archived projects are asked for by themselves', 2, 2],
  ['many are found in one list', 11, 1],
])('%s, once for each load of the company', async (_name, count, requests) => {
  const service = getService();
  const ids = await logOnArchived(count);
  const store = await signInToPage('Sam');
  const end = watchNamedRecords(store);
  const getNames = () =>
    ids.map((id) => store.getState().projects.projects[id]?.project_name).filter(Boolean);

  await reloadLists(store);
  service.forgetCalls();
  await store.dispatch(fetchLoggedTime(4, TODAY, TODAY, true));
  await vi.waitUntil(() => getNames().length === count, 5000);
  expect(service.calls({ path: 'projects/' })).toHaveLength(requests);

  // Renamed while no connection told of it.
  const path = `projects/${ids[0]}`;
  await service.changeAs({ email: EMAIL, method: 'PATCH', path, body: { name: 'Renamed' } });
  await reloadLists(store);
  expect(getNames()).toHaveLength(count);
  await vi.waitUntil(() => getNames().includes('Renamed'), 5000);
  end();
});
