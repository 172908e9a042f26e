import { colours } from './colours';
import { day } from './day';
import { directory } from './directory';
import { filters } from './filters';
import { measure } from './measure';
import { requests } from './requests';

const speeds = [...requests, ...directory, ...day, ...filters, ...colours];

/** What `run.ts` calls from outside the page; nothing after the last speed. */
const measureSpeed = async (index: number) => {
  const speed = speeds[index];
  return speed && measure(speed);
};

declare global {
  var bench: typeof measureSpeed;
}

globalThis.bench = measureSpeed;
