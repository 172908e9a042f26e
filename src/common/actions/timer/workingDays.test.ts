import { afterAll, test, vi } from 'vitest';
import { fakeTimeLimits } from './testing/fakeTimeLimits';
import type { Program } from './testing/machine';
import { workOneDay } from './testing/workingDay';

const loadProgram = async (disk: Program['disk']): Promise<Program> => {
  vi.resetModules();
  vi.doMock('../../lib/answers/storedList', () => ({
    readStoredList: (key: string) => disk.get(key) ?? [],
    storeList: (key: string, items: readonly unknown[]) => {
      if (program.isOpen) disk.set(key, items);
    },
  }));
  const { createDevice } = await import('./testing/device');
  const program: Program = { createDevice, disk, isOpen: false };
  return program;
};

/** For each machine two, which take turns when the program is quit and started again. */
const loadPrograms = async () => {
  const programs: Program[][] = [];
  for (let count = 0; count < 2; count += 1) {
    const disk: Program['disk'] = new Map();
    programs.push([await loadProgram(disk), await loadProgram(disk)]);
  }
  return programs;
};

afterAll(() => {
  vi.useRealTimers();
});

// `SEED=23` repeats one day, `DAYS=5000` works more of them, from that seed on if one is given.
test('two machines and a bad network run no timer twice and lose no minute', async () => {
  const programs = await loadPrograms();
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'error').mockReturnValue();
  fakeTimeLimits();
  const { SEED, DAYS = SEED ? 1 : 150 } = process.env;
  const failures: [seed: number, cause: unknown][] = [];
  for (let day = 0; day < Number(DAYS); day += 1) {
    const seed = Number(SEED ?? 1) + day;
    await workOneDay(seed, programs).catch((cause) => {
      failures.push([seed, cause]);
    });
    // They keep what each request was given.
    vi.clearAllMocks();
  }
  const told = failures.map(([seed, cause]) => `seed ${seed}: ${cause}`);
  if (failures[0]) throw new Error(told.join('\n'), { cause: failures[0][1] });
}, 3_600_000);
