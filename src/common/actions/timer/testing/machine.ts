import type { createDevice, Device } from './device';

/** The program as it is loaded once; `disk` is the machine's, to which only an open one writes. */
export type Program = {
  createDevice: typeof createDevice;
  disk: Map<string, readonly unknown[]>;
  isOpen: boolean;
};

/** One of Sam's machines, on which the program may be quit and started again. */
export const createMachine = (programs: readonly Program[]) => {
  let starts = 0;
  let program: Program | undefined;
  const open = () => {
    program = programs[starts];
    if (!program) throw new Error('No program');
    starts += 1;
    program.isOpen = false;
    const device = program.createDevice();
    program.isOpen = true;
    return device;
  };
  for (const { disk } of programs) disk.clear();
  let device = open();
  /** What waits for an answer when the program is quit. */
  const waiting = new Set<(isDone: false) => void>();

  return {
    get device() {
      return device;
    },
    /** Whether the person is told that the change is done; nobody is told after a quit. */
    change: (make: (device: Device) => Promise<boolean>): Promise<boolean> =>
      new Promise((resolve, reject) => {
        waiting.add(resolve);
        make(device)
          .then(resolve, reject)
          .finally(() => waiting.delete(resolve));
      }),
    /** What a program left waiting would go on in its next run, so each runs once a day. */
    canRestart: () => starts < programs.length,
    restart: async (): Promise<void> => {
      const told = [...waiting];
      waiting.clear();
      if (program) program.isOpen = false;
      device.quit();
      device = open();
      device.openLiveUpdates();
      await device.load();
      for (const tell of told) tell(false);
    },
  };
};

export type Machine = ReturnType<typeof createMachine>;
