import type { Entry } from '../Entry';

const loaders = import.meta.glob<Entry>('../entries/*.tsx', { import: 'default' });
const sources = import.meta.glob<string>('../entries/*.tsx', {
  query: '?raw',
  import: 'default',
  eager: true,
});

const only = new URLSearchParams(location.search).get('only');

/**
 * All, or the one that the address asks for alone: "?only=button#button". What the list says of
 * them is read from their sources, since it takes half a minute to load them all.
 */
export const listedEntries = Object.entries(loaders)
  .map(([path, loadFile]) => {
    const read = (key: string) =>
      new RegExp(`^  ${key}: '(.*)',$`, 'm').exec(sources[path] ?? '')?.[1];
    const name = path.replace(/^.*\/|\.tsx$/g, '');
    const title = read('title') ?? name;
    const group = read('group') ?? 'Others';
    const load = (): Promise<Entry> =>
      loadFile().catch((error) => {
        // Somebody's half-written file must not hide everybody else's.
        console.error(error);
        return { title, group, states: { error: String(error) } };
      });
    return { name, title, group, load };
  })
  .filter(({ name }) => !only || name === only)
  .sort((one, other) => one.group.localeCompare(other.group));

/** `name` is the file's, and the entry's address: "#button". */
export type ListedEntry = (typeof listedEntries)[number];

export const EVERYTHING = 'everything';

/** What an address shows, such as "button" in "/#button"; at first one entry, which loads quickly. */
export const findEntries = (address: string) => {
  if (!address) return listedEntries.slice(0, 1);
  return listedEntries.filter(({ name }) => address === EVERYTHING || name === address);
};
