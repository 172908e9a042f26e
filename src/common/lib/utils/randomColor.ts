/*
 * Picks a palette entry at random; Math.random stays below 1, so the index never reaches the
 * length.
 */
import { DEFAULT_PALETTE } from '@/libs/constants/colors';

export const randomColor = (): string =>
  DEFAULT_PALETTE[Math.floor(Math.random() * DEFAULT_PALETTE.length)] as string;
