import { Fragment, useEffect } from 'react';
import { lightThemeClass } from '@/libs/theme/themeClasses';
import type { Entry } from '../Entry';
import { entry as entryClass, label, pressableStates, states, title } from './kit.css';
import { StateBox } from './StateBox';
import { showLooks } from './showLooks';

/** Keys are those that `showLooks` gives to the style sheets. */
const LOOKS = { hover: 'Pointer over', active: 'Pressed', focus: 'Keyboard focus' };

export const EntrySheet = ({ name, entry }: { name: string; entry: Entry }) => {
  useEffect(() => (entry.isPressable ? showLooks() : undefined), [entry]);

  return (
    <section
      id={name}
      className={entry.isAlwaysLight ? `${entryClass} ${lightThemeClass}` : entryClass}
      style={{ colorScheme: entry.isAlwaysLight ? 'light' : undefined }}
      aria-label={entry.title}
      data-overflows={entry.overflowsBecause}
    >
      <h2 className={title}>{entry.title}</h2>
      <div className={entry.isPressable ? pressableStates : states}>
        {entry.isPressable && (
          <>
            <span />
            {['At rest', ...Object.values(LOOKS)].map((look) => (
              <span key={look} className={label}>
                {look}
              </span>
            ))}
          </>
        )}
        {Object.entries(entry.states).map(([words, drawn]) => (
          <Fragment key={words}>
            <span className={label}>{words}</span>
            <StateBox>{drawn}</StateBox>
            {entry.isPressable &&
              Object.keys(LOOKS).map((look) => (
                <StateBox key={look} look={look}>
                  {drawn}
                </StateBox>
              ))}
          </Fragment>
        ))}
      </div>
    </section>
  );
};
