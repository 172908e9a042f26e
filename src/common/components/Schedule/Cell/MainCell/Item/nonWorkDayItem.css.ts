import { style } from '@vanilla-extract/css';
import { freeDay } from './dayHatch';

export const box = style({ ...freeDay, zIndex: 0 });
