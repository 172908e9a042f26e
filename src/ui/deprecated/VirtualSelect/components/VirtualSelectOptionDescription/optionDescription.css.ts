/*
 * Styles of the description line and of the bar shown while it loads. The left padding is 0 unless
 * `iconLeftSpacing` sets its variable on the line or around it.
 */
import { createVar, fallbackVar, style } from '@vanilla-extract/css';
import { Label13 } from '../../../Kestova/Typography';

const leftSpacing = createVar();

export const optionDescription = style({
  ...Label13.VE_R400,
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  alignSelf: 'flex-start',
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 20,
  paddingLeft: fallbackVar(leftSpacing, '0'),
  color: '#617798',
});

export const iconLeftSpacing = style({ vars: { [leftSpacing]: '31px' } });

export const optionDescriptionText = style({ flex: 1 });

export const textSkeleton = style({ width: '100%', height: '100%' });

/**
 * The doubled `&&` outweighs rules of a single class, whatever their order.
 */
export const skeleton = style({
  selectors: { '&&': { width: '100%', maxWidth: 160, height: 12 } },
});
