import { useEffect, useRef, useState } from 'react';
import type { Entry } from '../Entry';
import { EntrySheet } from './EntrySheet';
import { awaited, label, title as titleClass } from './kit.css';
import type { ListedEntry } from './listedEntries';

/** Loads the entry once its place comes into sight. */
export const EntryPlace = ({ name, title, load }: ListedEntry) => {
  const place = useRef<HTMLElement>(null);
  const [entry, setEntry] = useState<Entry>();

  useEffect(() => {
    const observer = new IntersectionObserver(([seen]) => {
      if (!seen?.isIntersecting) return;
      observer.disconnect();
      load().then(setEntry);
    });
    if (place.current) observer.observe(place.current);
    return () => observer.disconnect();
  }, [load]);

  if (entry) return <EntrySheet name={name} entry={entry} />;
  return (
    <section ref={place} className={awaited} aria-busy="true">
      <h2 className={titleClass}>{title}</h2>
      <span className={label}>Loading…</span>
    </section>
  );
};
