import { useEffect } from 'react';
import { EntryList } from './EntryList';
import { EntrySheet } from './EntrySheet';
import { entries as entriesClass, ground } from './kit.css';
import type { LoadedEntry } from './loadEntries';
import { showLooks } from './showLooks';
import { useAddress } from './useAddress';

export const Kit = ({ entries }: { entries: LoadedEntry[] }) => {
  const shownName = useAddress();
  const shown = entries.filter(({ name }) => !shownName || name === shownName);

  const hasLooks = shown.some(({ entry }) => entry.isPressable);
  useEffect(() => (hasLooks ? showLooks() : undefined), [hasLooks]);

  return (
    <div className={ground}>
      <EntryList entries={entries} shownName={shownName} />
      <main className={entriesClass} tabIndex={-1}>
        {shown.map((each) => (
          <EntrySheet key={each.name} {...each} />
        ))}
      </main>
    </div>
  );
};
