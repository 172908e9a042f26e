import { formatToTavroDate } from '@/libs/dates/dateText';
import { createCalendar } from '../../dev/service/company/calendar';
import { startService } from '../../dev/service/startService';
import { launchBrowser } from '../openDesk';
import { findContent, seeTeam } from '../signInSteps';
import { type Days, listDifferences } from './listDifferences';
import { makeWork } from './makeWork';
import { type OpenDay, openDay, type SignedIn } from './openDay';
import { readDay } from './readDay';
import { makeStage, type Step } from './stage';
import { getServiceSums, NOTHING } from './sums';

export type Situation = {
  name: string;
  /** What everybody has seen before it happens. */
  before?: Step;
  change: Step;
  /** Nothing tells the window that has missed it that its connection is dead. */
  isAsleep?: true;
  /** Afterwards the day is the next one. */
  isTomorrow?: true;
  /** Nothing is left of the day, whatever the service has logged. */
  isEmpty?: true;
  /** Takes nothing from the day and adds nothing to it. */
  isUnseen?: true;
  /** Takes back what would change the day for the other situations. */
  back?: Step;
};

/** How long the windows may take until they agree. */
const PATIENCE = Number(process.env.DAY_PATIENCE ?? 20_000);
const FIRST_ID = 5001;

const pause = () => new Promise((resolve) => setTimeout(resolve, 200));

const see = async ({ page }: OpenDay) => {
  await seeTeam(page.mainFrame(), 'Harbour Lane');
  // Whoever finds no day at all has waited in vain, and is compared like the others.
  const content = findContent(page.mainFrame());
  await content.waitFor({ state: 'attached', timeout: PATIENCE }).catch(() => {});
};

const restart = async (day: OpenDay) => {
  await day.page.reload({ waitUntil: 'commit' });
  await see(day);
};

/**
 * A service of its own and three windows on Sam's day: one is told of every change, one misses it
 * and catches up, one is opened anew afterwards.
 */
export const openShare = async (
  address: string,
  signedIn: SignedIn,
  situations: readonly Situation[],
) => {
  const service = await startService();
  const [company] = service.companies;
  if (!company) throw new Error('The service has no company');
  company.tasks = [];
  const days = createCalendar(formatToTavroDate(new Date()));
  const works = situations.map(({ name }, index) =>
    makeWork(company, days, name, FIRST_ID + index),
  );
  const browser = await launchBrowser(service);
  const open = () => openDay(browser, address, signedIn);
  const windows = await Promise.all([open(), open(), open()]);
  const [live, gap, fresh] = windows;

  const read = async (word: string): Promise<Days> => {
    const [liveDay, gapDay, freshDay] = await Promise.all([
      readDay(live.page, word),
      readDay(gap.page, word),
      readDay(fresh.page, word),
    ]);
    return { live: liveDay, 'caught up': gapDay, restarted: freshDay };
  };

  /** Until then windows are about to show something else, and each look at them takes its time. */
  const awaitRest = async () => {
    const end = Date.now() + PATIENCE;
    for (let asked = -1; asked < service.calls().length && Date.now() < end; await pause()) {
      asked = service.listenerCount() === windows.length ? service.calls().length : -1;
    }
  };

  await Promise.all(windows.map(see));
  // Whoever doesn't listen yet would miss the first change.
  await awaitRest();
  let isStale = false;

  /** What still differs when patience ends. */
  const compare = async (word: string) => {
    const end = Date.now() + PATIENCE;
    for (;;) {
      await awaitRest();
      const shown = await read(word);
      const differences = [
        ...listDifferences(shown, 'live'),
        ...listDifferences(shown, 'caught up'),
      ];
      if (differences.length === 0 || Date.now() > end) return { shown, differences };
    }
  };

  let wasTakenBack = false;
  return {
    /** Lets it happen and gives what the windows show afterwards. */
    play: async (situation: Situation) => {
      const work = works[situations.indexOf(situation)];
      if (!work) throw new Error(`${situation.name} has no work`);
      const { name, before, change, back } = situation;
      const stage = makeStage(service, [live.page, gap.page, fresh.page], work);
      if (before) await before(stage);
      if (isStale) await Promise.all(windows.map(restart));
      // It may not have heard yet of what was taken back.
      else if (before || wasTakenBack) await restart(fresh);
      isStale = true;
      // On a busy machine a page may seem at rest while it still loads.
      const { restarted: earlier } = (await compare(name)).shown;

      gap.loseConnection();
      await change(stage);
      // Who wakes finds out alone that nothing has been told.
      await Promise.all([!situation.isAsleep && gap.breakConnection(), restart(fresh)]);
      const { shown, differences } = await compare(name);
      const day = situation.isTomorrow ? stage.tomorrow : stage.today;
      const sums = situation.isEmpty ? NOTHING : getServiceSums(company, day);

      if (back) await back(stage);
      isStale = differences.length > 0;
      wasTakenBack = Boolean(back);
      return { differences, earlier, shown: shown.restarted, sums };
    },
    close: async () => {
      await browser.close();
      await service.close();
    },
  };
};

export type Share = Awaited<ReturnType<typeof openShare>>;
