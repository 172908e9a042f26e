import { expect, onTestFinished, test } from 'vitest';
import { getCard } from './daySteps';
import { shareDay } from './shareDay';
import { reload, SAM } from './signInSteps';

type Row = Record<string, unknown>;

const getDesk = shareDay();

const LISTS: Record<string, { fields: Row }> = {
  'tasks/all': { fields: { name: {}, people_ids: 5, start_time: 5, start_date: {}, end_date: 5 } },
  'projects/all': { fields: { name: {}, color: 5 } },
  'people/all': { fields: { name: {}, tags: {} } },
  'phases/all': { fields: { people_ids: {} } },
  'logged-time': { fields: { date: 5, hours: {}, notes: {} } },
  'timeoffs/all': { fields: { end_date: {}, people_ids: {}, timeoff_notes: 5 } },
  'timeoff-types': { fields: { color: 5 } },
  holidays: { fields: { name: {}, date: 5 } },
  clients: { fields: { name: {} } },
};

test.each(Object.entries(LISTS))(
  'bad records among %s keep no day away',
  async (path, { fields }) => {
    const { windowPage: page, service } = getDesk();
    onTestFinished(() => service.recover());
    const rows = (await service.changeAs({ email: SAM, method: 'GET', path })) as Row[];
    const [first = {}] = rows;
    const bad = Object.entries(fields).map(([field, value]) => ({ ...first, [field]: value }));
    const body = [null, 5, ...bad, ...rows];
    service.fail({ path, method: 'GET', status: 200, body, times: Number.POSITIVE_INFINITY });
    await reload(page);
    await getCard(page, 'Checkout').getByText('02:00').waitFor();
    expect(await getCard(page, 'Design review').isVisible()).toBe(true);
  },
);
