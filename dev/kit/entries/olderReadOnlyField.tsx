import { ReadOnlyField } from '@/ui/deprecated/Field';
import type { Entry } from '../Entry';

const TEXT = 'Page templates for the new shop, the blog and all landing pages. ';
const USER = { account_tid: 1, locale: 'en-US', currency_symbol: '$' } as const;
const TAGS = [
  { name: 'Design', label: 'Not shown', color: 'pink' },
  { label: 'Typography', color: 'blue' },
  { name: 'Print' },
];

export default {
  title: 'Read-only field',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    text: <ReadOnlyField label="Task" value="Page templates" />,
    scrollableText: (
      <ReadOnlyField
        type="scrollableText"
        label="Notes"
        value={TEXT.repeat(4)}
        wrapperStyle={{ width: 330 }}
      />
    ),
    textarea: (
      <ReadOnlyField
        type="textarea"
        label="Notes"
        value={`The shop is at www.example.com\nand ready on Monday.`}
      />
    ),
    tags: <ReadOnlyField type="tags" label="Tags" value={TAGS} wrapperStyle={{ maxWidth: 200 }} />,
    color: <ReadOnlyField type="color" label="Colour" value="ff8800" />,
    currency: <ReadOnlyField type="currency" label="Fee" value="1,250.50" currentUser={USER} />,
    phase: <ReadOnlyField type="phase" value="Second round" />,
  },
} satisfies Entry;
