/*
 * Shows the suggestion list with people and with projects. The six people outnumber the four
 * visible items. They carry a name and pass no field, while the projects carry a title and
 * therefore pass field="title".
 */
import VirtualList from '@/ui/deprecated/VirtualList';
import type { Entry } from '../Entry';

const PEOPLE = ['Ann Lee', 'Bea Álvarez', 'Bob Ray', 'Chidi Okafor', 'Dana Fox', 'Eli Ng'].map(
  (name) => ({ name }),
);
const PROJECTS = [
  { title: 'Website relaunch' },
  { title: 'Spring catalogue with all its pictures' },
];

export default {
  title: 'Suggestion list',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    people: <VirtualList items={PEOPLE} visibleItems={4} defaultHighlightedItem={0} withAvatar />,
    'grey, one chosen': (
      <VirtualList
        items={PROJECTS}
        field="title"
        appearance="mirl"
        defaultHighlightedItem={0}
        defaultSelectedItem={1}
      />
    ),
  },
} satisfies Entry;
