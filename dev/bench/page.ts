/*
 * Joins the speeds of all topics into one list and puts a function on the global object that
 * measures one of them. The caller counts the index up from 0 until it gets undefined.
 */
import { autocomplete } from './autocomplete';
import { colours } from './colours';
import { day } from './day';
import { directory } from './directory';
import { filters } from './filters';
import { gestures } from './gestures';
import { liveUpdates } from './liveUpdates';
import { measure } from './measure';
import { requests } from './requests';
import { schedule } from './schedule';

const speeds = [
  ...schedule,
  ...gestures,
  ...requests,
  ...directory,
  ...day,
  ...liveUpdates,
  ...filters,
  ...autocomplete,
  ...colours,
];

/** What `run.ts` calls from outside the page; nothing after the last speed with this word. */
const measureSpeed = async (index: number, word: string) => {
  // The index counts only the speeds that contain the word; an empty word matches them all.
  const speed = speeds.filter(({ what }) => what.includes(word))[index];
  return speed && measure(speed);
};

declare global {
  // Only `var` declares a property of `globalThis`; `let` or `const` would not type the assignment
  // below.
  var bench: typeof measureSpeed;
}

globalThis.bench = measureSpeed;
