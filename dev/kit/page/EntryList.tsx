import { groupTitle, link, list } from './kit.css';
import { EVERYTHING, listedEntries } from './listedEntries';
import { ThemeButtons } from './ThemeButtons';

export const EntryList = ({ shownName }: { shownName?: string }) => {
  const groups = [...new Set(listedEntries.map(({ group }) => group))];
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
      {toLink(EVERYTHING, 'Everything')}
      {groups.map((each) => (
        <div key={each}>
          <h2 className={groupTitle}>{each}</h2>
          {listedEntries
            .filter(({ group }) => group === each)
            .map(({ name, title }) => toLink(name, title))}
        </div>
      ))}
    </nav>
  );
};
