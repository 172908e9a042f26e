import { useLayoutEffect } from 'react';
import { EntryList } from './EntryList';
import { EntryPlace } from './EntryPlace';
import { entries, ground } from './kit.css';
import { findEntries } from './listedEntries';
import { useAddress } from './useAddress';

export const Kit = () => {
  const address = useAddress();
  const shown = findEntries(address);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what another address shows begins at its top.
  useLayoutEffect(() => {
    window.scrollTo(0, 0);
  }, [address]);

  return (
    <div className={ground}>
      <EntryList shownName={address || shown[0]?.name} />
      <main className={entries} tabIndex={-1}>
        {shown.map((each) => (
          <EntryPlace key={each.name} {...each} />
        ))}
      </main>
    </div>
  );
};
