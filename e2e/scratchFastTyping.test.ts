import { expect, test } from 'vitest';
import { shareDay } from './shareDay';

const getDesk = shareDay();

test.each([
  [0, 'ordering', 'release plan'],
  [400, 'ordering', 'release plan'],
  [0, 'ordering', 'rel'],
  [400, 'ordering', 'rel'],
  [400, 'ordering', 'page templates'],
  [400, 'audio', 'page templates'],
  [400, 'audio', 'new thing'],
  [400, 'studio', 'hiring'],
  [400, 'studio', 'page'],
])('%i %s %s', async (milliseconds, project, task) => {
  const { windowPage: page, page: desk, service } = getDesk();
  const { keyboard } = desk;
  service.recover();
  if (milliseconds) service.delay({ path: '/v3/task-meta', milliseconds });
  const calls: unknown[] = [];
  desk.on('request', (r) => { if (r.url().includes('task-meta') || r.url().endsWith('timer/start')) calls.push(r.url().slice(-60), r.postData()); });
  await page.getByTitle('Add a task').focus();
  const look = async (what: string) => {
    calls.push(what + ': ' + await page.evaluate(() => [...document.querySelectorAll('[role=dialog] input')].map((i) => (i as HTMLInputElement).value).join(' | ') + ' @' + (document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent)));
  };
  await keyboard.press('Enter');
  await keyboard.type(project);
  await keyboard.press('Enter');
  await look('project');
  await keyboard.press('Tab');
  await look('phase?');
  await keyboard.press('Tab');
  await look('task?');
  await keyboard.type(task);
  await keyboard.press('Enter');
  await look('typed');
  await keyboard.press('Tab');
  await keyboard.type('Two people.');
  await look('notes');
  await page.waitForTimeout(600);
  await look('late');
  await keyboard.press('Tab');
  await look('start?');
  await keyboard.press('Enter');
  await page.waitForTimeout(600);
  console.log(JSON.stringify([milliseconds, project, task, ...calls], null, 1));
  desk.removeAllListeners('request');
  expect(1).toBe(1);
});
