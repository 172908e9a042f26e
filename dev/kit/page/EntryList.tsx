import { groupTitle, link, list } from './kit.css';
import type { LoadedEntry } from './loadEntries';
import { ThemeButtons } from './ThemeButtons';

type Props = { entries: LoadedEntry[]; shownName: string };

export const EntryList = ({ entries, shownName }: Props) => {
  const groups = [...new Set(entries.map(({ entry }) => entry.group))].sort();
  const toLink = (name: string, title: string) => (
    <a
      key={name}
      className={link}
      href={`#${name}`}
      aria-current={name === shownName ? 'page' : undefined}
    >
      {title}
    </a>
  );

  return (
    <nav className={list}>
      <ThemeButtons />
      {toLink('', 'Everything')}
      {groups.map((group) => (
        <div key={group}>
          <h2 className={groupTitle}>{group}</h2>
          {entries
            .filter(({ entry }) => entry.group === group)
            .map(({ name, entry }) => toLink(name, entry.title))}
        </div>
      ))}
    </nav>
  );
};
