/*
 * Draws the deprecated RichText editor in named states, from an empty box to a read-only one on a
 * coloured ground. All of them share one module-level Redux store through a provider. The plainly
 * editable states hold their text in React state and print it into a hidden output, so that what
 * the editor reports can be read from the DOM. The stored mention and the read-only states get a
 * fixed value and no change handler.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { createReduxStore } from '@/common/store/createReduxStore';
import type { NotesDocument } from '@/libs/notes/notesDocument';
import RichText from '@/ui/deprecated/Kestova/RichText';
import type { RichTextProps } from '@/ui/deprecated/Kestova/RichText/RichText';
import type { Entry } from '../Entry';

const store = createReduxStore({ currentUser: () => ({ cid: 1, admin_id: 1 }) });

/**
 * Both ids come from the index, so the first person has account_id 1 and people_id 11, the last 7
 * and 17.
 */
const PEOPLE = [
  'Ann Lee',
  'Bea Álvarez',
  'Bob Ray',
  'Chidi Okafor',
  'Dana Fox',
  'Eli Ng',
  'Ann Roy',
].map((name, index) => ({ name, account_id: index + 1, people_id: index + 11 }));

/**
 * The child text spells out the first person's name by hand, so a change to that entry in PEOPLE
 * has to be made here too.
 */
const MENTION: NotesDocument = [
  {
    type: 'paragraph',
    children: [
      { text: 'Ask ' },
      { type: 'mention', trigger: '@', data: PEOPLE[0] ?? {}, children: [{ text: '@Ann Lee' }] },
      { text: ' for the pictures' },
    ],
  },
];

const Notes = (props: RichTextProps) => (
  <Provider store={store as never}>
    <RichText style={{ width: 288 }} {...props} />
  </Provider>
);

/** Shows what its owner hears. */
const OwnedNotes = ({ value: first = '', ...props }: RichTextProps & { value?: string }) => {
  // The value prop is just the starting text: later changes to it are ignored, because useState
  // reads it on the first render.
  const [text, setText] = useState(first);
  return (
    <div>
      <Notes {...props} value={text} onChange={(change) => setText(change.text)} />
      <output hidden data-for={props.label}>
        {JSON.stringify(text)}
      </output>
    </div>
  );
};

export default {
  title: 'Notes editor',
  group: 'Design system',
  isAlwaysLight: true,
  states: {
    empty: <OwnedNotes label="Notes" placeholder="What did you do?" />,
    filled: (
      <OwnedNotes
        label="Task notes"
        value={
          'Start with the shelf: it carries most visits.\nThe grid stands at example.com/grid, ask there.'
        }
      />
    ),
    'up to 10': <OwnedNotes label="Short" value="12345678" maxLength={10} />,
    'with mentions': (
      <OwnedNotes
        label="Team notes"
        placeholder="@ names a person"
        mentionsEnabled
        mentionsData={PEOPLE}
      />
    ),
    'stored mention': <Notes label="Mentions" value={MENTION} />,
    'read-only': <Notes label="Reference" value="See example.com/grid first." readOnly />,
    'read-only, on a ground': (
      <Notes
        label="On a ground"
        value="See example.com/grid first."
        readOnly
        background="#F8F7FC"
      />
    ),
  },
} satisfies Entry;
