/*
 * Draws groups of overlapping avatars in several sizes, with more people than max allows, with
 * just enough room, and with one person alone. The lists build on each other, so a change to TEAM
 * reaches the others.
 */
import AvatarGroup from '@/common/components/AvatarGroup';
import type { Entry } from '../Entry';
import { FACES } from '../faces';

const TEAM = [...FACES, { name: 'Bea Álvarez' }, { name: 'Chidi Okafor' }, { name: 'Eli Ng' }];
/**
 * Nobody here has a photo. The last two of TEAM make it five people, so a max of 4 leaves one
 * over.
 */
const INITIALS = [
  { name: 'Olivia Marsh' },
  { name: 'Ana Iversen' },
  { name: 'Mia Wong' },
  ...TEAM.slice(-2),
];
/**
 * Pressing does nothing; the handler is there so that the avatars count as clickable.
 */
const CLICKABLE = TEAM.map((member) => ({ ...member, onClick: () => {} }));

export default {
  title: 'Avatar group',
  group: 'Shared widgets',
  isAlwaysLight: true,
  overflowsBecause: 'each avatar lies over the one before it',
  states: {
    'four and the rest': [
      <AvatarGroup key="xs" avatarImage people={TEAM} max={4} />,
      <AvatarGroup key="sm" avatarImage people={TEAM} max={4} size="sm" />,
      <AvatarGroup key="lg" avatarImage people={TEAM} max={4} size="lg" />,
    ],
    'all of them': <AvatarGroup avatarImage people={TEAM} max={6} />,
    'without photos': [
      <AvatarGroup key="xs" avatarImage people={INITIALS} max={4} />,
      <AvatarGroup key="sm2" avatarImage people={INITIALS} max={4} size="sm2" />,
      <AvatarGroup key="sm" avatarImage people={INITIALS} max={4} size="sm" />,
    ],
    'the last of six': <AvatarGroup avatarImage people={TEAM.slice(-1)} />,
    'that can be pressed': <AvatarGroup avatarImage people={CLICKABLE} max={5} size="sm" />,
  },
} satisfies Entry;
