/*
 * Shows the line of tags with few tags, with more than fit, and with room that is known or filled
 * only later. The same five tags serve most states, so the sizes and widths can be compared.
 */
import { useState } from 'react';
import { MemoryRouter } from 'react-router';
import { Tags } from '@/ui/deprecated/Table/Tags';
import type { Entry } from '../Entry';

const SIZES = ['xxsmall', 'xsmall', 'small', 'medium'] as const;

/**
 * One tag is a plain string, as the component takes both forms. The checks spell out these names
 * in this order.
 */
const TAGS = [
  { name: 'Remote', color: 'E1F0FF' },
  { name: 'First aid', color: 'FCE5F3' },
  { name: 'Illustration', color: 'DDF3E4' },
  'Museum',
  { name: 'Evenings', color: 'FFE8D7' },
];

const LONG = { name: 'Speaks to visitors in six languages', color: 'F3E7FC' };

/**
 * Mounts the line while it is still empty and gives it the tags on a click, so its room has to be
 * shared out after mounting. Another click empties it again.
 */
const LateTags = () => {
  const [tags, setTags] = useState<typeof TAGS>([]);
  return (
    <div style={{ width: '100%' }}>
      <button type="button" onClick={() => setTags(tags.length > 0 ? [] : TAGS)}>
        Load
      </button>
      <Tags tags={tags} shouldResize />
    </div>
  );
};

export default {
  title: 'Line of tags',
  group: 'Tables and lists',
  isAlwaysLight: true,
  states: {
    few: <Tags tags={TAGS.slice(0, 2)} />,
    'more than fit': SIZES.map((size) => <Tags key={size} tags={TAGS} size={size} />),
    'the first too long': [
      <Tags key="alone" tags={[LONG]} />,
      <Tags key="first" tags={[LONG, ...TAGS]} size="xsmall" />,
    ],
    'as wide as there is room': (
      <div style={{ width: 420 }}>
        <Tags tags={TAGS} shouldResize />
      </div>
    ),
    'still loading': <LateTags />,
    'with a link': (
      <MemoryRouter>
        <Tags tags={[{ label: 'Team', to: '/team' }]} appearance="dynamic" />
      </MemoryRouter>
    ),
  },
} satisfies Entry;
