import type { Entry } from '../Entry';

const loaders = import.meta.glob<Entry>('../entries/*.tsx', { import: 'default' });

/** `name` is the file's, and the entry's address: "#button". */
export type LoadedEntry = { name: string; entry: Entry };

const loadEntry = async (path: string, load: () => Promise<Entry>): Promise<LoadedEntry> => {
  const name = path.replace(/^.*\/|\.tsx$/g, '');
  try {
    return { name, entry: await load() };
  } catch (error) {
    // Somebody's half-written file must not hide everybody else's.
    console.error(error);
    return { name, entry: { title: name, group: 'Broken', states: { error: String(error) } } };
  }
};

/** All, or the one that the address asks for alone: "?only=button#button". */
export const loadEntries = () => {
  const only = new URLSearchParams(location.search).get('only');
  return Promise.all(
    Object.entries(loaders)
      .filter(([path]) => !only || path.endsWith(`/${only}.tsx`))
      .map(([path, load]) => loadEntry(path, load)),
  );
};
