/*
 * Draws the same two rows in a plain and a blue card, and a separator between two words.
 */
import { Card, CardColors, CardRow } from '@/ui/deprecated/Kestova/Cards';
import { Separator } from '@/ui/deprecated/Kestova/Separator';
import type { Entry } from '../Entry';

/**
 * The rows are an array, so React wants a key on each. Elements are mere descriptions, which lets
 * both cards use them.
 */
const content = [
  <CardRow key="title">
    <h5>Time tracking</h5>
  </CardRow>,
  <CardRow key="text">
    <p>Everybody logs their own hours.</p>
  </CardRow>,
];

export default {
  title: 'Cards and separator',
  group: 'Design system',
  isAlwaysLight: true,
  states: {
    white: <Card>{content}</Card>,
    blue: <Card color={CardColors.BLUE}>{content}</Card>,
    separator: [
      <span key="before">Planned</span>,
      <Separator key="line" size={24} />,
      <span key="after">Logged</span>,
    ],
  },
} satisfies Entry;
