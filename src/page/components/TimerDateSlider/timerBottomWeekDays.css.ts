import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { colors } from '../../theme';
import { pointedAt } from '../../theme/pointedAt';

export const weekDays = style({ display: 'flex', height: '100%' });

export const bottomDay = recipe({
  base: {
    position: 'relative',
    display: 'flex',
    flex: 1,
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    border: 0,
    borderRadius: 8,
    padding: 0,
    background: 'none',
    font: 'inherit',
    fontSize: 14,
    fontWeight: 500,
    lineHeight: '17px',
    cursor: 'pointer',
    selectors: { '&:focus-visible': { outline: `2px solid ${colors.blue}`, outlineOffset: -2 } },
  },
  variants: {
    look: {
      selected: {
        background: colors.crayola,
        color: '#fff',
        '@media': {
          '(forced-colors: active)': {
            forcedColorAdjust: 'none',
            background: 'Highlight',
            color: 'HighlightText',
            selectors: { '&&:focus-visible': { outlineOffset: 1 } },
          },
        },
      },
      today: { color: colors.blue, ...pointedAt },
      workDay: { color: colors.blueBayoux, ...pointedAt },
      freeDay: { color: colors.shadowBlue, ...pointedAt },
    },
  },
});

export const dayOfMonth = style({ fontWeight: 300 });

/** In the colour of the day's text. */
export const todayDot = style({
  position: 'absolute',
  bottom: 0,
  width: 4,
  height: 4,
  borderRadius: '50%',
  background: 'currentColor',
});
