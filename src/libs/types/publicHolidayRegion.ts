/*
 * A public-holiday region; its default mark can be a number or a boolean.
 */
import type { Flag } from './flag';

export type PublicHolidayRegion = {
  region_id: number;
  name: string;
  is_default: Flag | boolean;
};
