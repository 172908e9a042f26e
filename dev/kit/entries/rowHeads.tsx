import {
  createHeadStore,
  createWeekWithStatus,
  SampleHead,
} from '@/common/components/Schedule/Cell/SideCell/testing/SampleHead';
import { switchFlagsOff } from '@/common/components/Schedule/testing/switchFlagsOff';
import { SkedZoom } from '@/libs/types/account';
import type { Entry } from '../Entry';

await switchFlagsOff();

const figures = (h: number, capacity: number, overtime = 0) => ({
  h,
  capacity,
  overtime,
  logged: 6,
  totalCapacity: 40,
});

const budget = (project_id: number, budget_remaining: number) => ({
  project_id,
  budget_total: 640,
  budget_used: 640 - budget_remaining,
  budget_remaining,
  budget_logged: null,
  budget_logged_remaining: null,
});

const timeRange = {
  loadState: 'LOADED',
  insights: {
    byPerson: { 2: figures(28, 12), 3: figures(38, 2), 4: figures(44, 0, -4), 6: figures(0, 40) },
    byProject: { 1: { 4: figures(18, 0) } },
  },
};

const LONG = 'Anneliese Freifrau von und zu Hohenstein-Waldburg';
const MANY_TAGS = ['Remote', 'First aid', 'Illustration', 'Museum', 'Evenings'];

const change: NonNullable<Parameters<typeof createHeadStore>[0]>['change'] = (company) => {
  const rename = (id: number, fields: object) =>
    Object.assign(company.people.find(({ people_id }) => people_id === id) ?? {}, fields);
  rename(3, { name: LONG, tags: MANY_TAGS.map((name) => ({ name, type: 2 })) });
  const shop = company.projects.find(({ project_id }) => project_id === 4);
  Object.assign(shop ?? {}, { name: 'Autumn catalogue for all of the museum’s shops', status: 0 });
  const guide = company.projects.find(({ project_id }) => project_id === 3);
  Object.assign(guide ?? {}, { budget_type: 2 });
};

const budgets = {
  projects: { 1: budget(1, 224), 3: budget(3, -96) },
  phases: {},
  tasks: {},
  loadState: 'LOADED' as const,
};

const store = createHeadStore({ timeRange, change, state: { budgets } });
const compact = createHeadStore({
  timeRange,
  change,
  state: { budgets },
  user: { prefs: { sked_zoom: SkedZoom.Compact } },
});

const away = createWeekWithStatus('Working from home');

const COMPACT_PERSON = { store: compact, hourHeight: 8, rowHeight: 64 };
const COMPACT_PROJECT = { store: compact, hourHeight: 8, rowHeight: 72 };

export default {
  title: 'Heads of rows',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'long names end in dots',
  states: {
    'people: a status today, many words, overbooked': [
      <SampleHead key={2} store={store} personId={2} currentWeekCell={away} />,
      <SampleHead key={3} store={store} personId={3} />,
      <SampleHead key={4} store={store} personId={4} />,
    ],
    'in compact rows': [
      <SampleHead key={2} {...COMPACT_PERSON} personId={2} currentWeekCell={away} />,
      <SampleHead key={3} {...COMPACT_PERSON} personId={3} />,
      <SampleHead key={4} {...COMPACT_PERSON} personId={4} />,
    ],
    'with time to log, a placeholder, no department': [
      <SampleHead key={4} store={store} personId={4} logTimeView />,
      <SampleHead key={10} store={store} personId={10} />,
      <SampleHead key={8} store={store} personId={8} />,
    ],
    'projects: budget left, hourly, overspent': [
      <SampleHead key={1} store={store} projectId={1} rowHeight={87} />,
      <SampleHead key={2} store={store} projectId={2} rowHeight={87} numActivePeople={2} />,
      <SampleHead key={3} store={store} projectId={3} rowHeight={87} isCollapsed />,
    ],
    'a draft, nobody in sight, no client': [
      <SampleHead key={4} store={store} projectId={4} rowHeight={87} />,
      <SampleHead key={5} store={store} projectId={5} rowHeight={87} numActivePeople={0} />,
      <SampleHead key={6} store={store} projectId={6} rowHeight={87} />,
    ],
    'compact projects': [
      <SampleHead key={1} {...COMPACT_PROJECT} projectId={1} />,
      <SampleHead key={4} {...COMPACT_PROJECT} projectId={4} />,
      <SampleHead key={3} {...COMPACT_PROJECT} projectId={3} isCollapsed />,
    ],
    'people of a project: with tasks there, without': [
      <SampleHead key={4} store={store} projectId={1} personId={4} />,
      <SampleHead key={2} store={store} projectId={1} personId={2} />,
      <SampleHead key="compact" {...COMPACT_PERSON} projectId={1} personId={4} />,
    ],
  },
} satisfies Entry;
