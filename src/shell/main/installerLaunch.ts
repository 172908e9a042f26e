import { spawn } from 'node:child_process';
import { basename, dirname, join } from 'node:path';
import { logger } from '@/libs/logger/logger';

const SHORTCUT_STEPS: Record<string, string | undefined> = {
  '--squirrel-install': '--createShortcut',
  '--squirrel-updated': '--createShortcut',
  '--squirrel-uninstall': '--removeShortcut',
};

/** Not the program's first run: that one is the user's. */
export const isInstallerLaunch = (argv: readonly string[]) =>
  argv.some((text) => /^--squirrel-(?!firstrun)/.test(text));

/** The Windows installer starts the program at each of its steps and leaves the shortcuts to it. */
export const handleInstallerLaunch = (argv: readonly string[]) => {
  const [executable = '', step = ''] = argv;
  const shortcutStep = SHORTCUT_STEPS[step];
  if (shortcutStep) {
    const updater = join(dirname(executable), '../Update.exe');
    spawn(updater, [`${shortcutStep}=${basename(executable)}`], { detached: true })
      .on('error', (error) => logger.error('The shortcuts could not be changed', error))
      .unref();
  }
  return isInstallerLaunch(argv);
};
