/*
 * Checks how many slots a group draws, what they say and how wide they are, for avatars of 24px.
 */
import { expect, test } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import AvatarGroup from '.';

const PEOPLE = ['Ann', 'Bob', 'Dana', 'Eli', 'Finn'].map((name) => ({ name }));

// With four at most the shares fall evenly from 0.7 to 0.4: 24 × 0.6 = 14.4 for the second.
test.each([
  [0, 4, []],
  [1, 4, ['A 24']],
  [4, 4, ['A 16.8', 'B 14.4', 'D 12', 'E 24']],
  [5, 4, ['A 16.8', 'B 14.4', 'D 12', 'E 9.6', '+1 24']],
  [3, 1, ['A 9.6', '+2 24']],
  [3, 0, ['+3 24']],
])('%i people, %i at most: %j', (count, max, expected) => {
  const { container } = renderInKit(
    <AvatarGroup avatarImage people={PEOPLE.slice(0, count)} max={max} />,
  );
  const slots = [...(container.firstElementChild?.children ?? [])] as HTMLElement[];
  // One decimal hides floating-point noise.
  const round = (side: string) => Math.round(Number.parseFloat(side) * 10) / 10;
  expect(slots.map((slot) => `${slot.textContent} ${round(slot.style.width)}`)).toEqual(expected);
});
