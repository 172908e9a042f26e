import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = [
  // Without windows of its own: a page opens in a quarter of the time.
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
];
const OUTSIDE_PATH = ['/Applications/Google Chrome.app/Contents/MacOS/Google Chrome'];

/** The browser named by CHROMIUM_PATH, else the system's own; undefined when there is none. */
export const findChromium = () =>
  process.env.CHROMIUM_PATH ||
  [
    ...(process.env.PATH ?? '')
      .split(delimiter)
      .flatMap((folder) => NAMES.map((name) => join(folder, name))),
    ...OUTSIDE_PATH,
  ].find((file) => existsSync(file));
