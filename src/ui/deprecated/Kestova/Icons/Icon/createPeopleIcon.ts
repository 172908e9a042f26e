import { line } from '@/ui/primitives/SVGIcon/shapes';
import { createIcon } from './createIcon';

const people =
  'M9.25 4.75a3.25 3.25 0 1 0 0 6.5 3.25 3.25 0 0 0 0-6.5zM9.25 14.25c-2.5 0-4.15 1.4-4.48 3.8a1.05 1.05 0 0 0 1.05 1.2h4.93M14.75 4.9a3.25 3.25 0 0 1 0 6.2';

/** Two people who leave the lower right corner to a sign, all in one path. */
/* @__NO_SIDE_EFFECTS__ */
export function createPeopleIcon(name: string, sign: string) {
  return createIcon(name, [line(people + sign)]);
}
