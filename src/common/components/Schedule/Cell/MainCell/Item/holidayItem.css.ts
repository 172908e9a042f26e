import { style } from '@vanilla-extract/css';
import { freeDay } from './dayHatch';

/** Covers the day's ground, but not the line before the day. */
export const baseLayer = style({ position: 'absolute', background: 'white' });

export const box = style({ ...freeDay, inset: 0 });
