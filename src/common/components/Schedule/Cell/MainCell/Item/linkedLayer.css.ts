import { style } from '@vanilla-extract/css';

export const linkArrowColorVar = '--linkArrowColor';

const SHOWN = '#schedule-container.show-link-lines';
const LENGTH = 30;

const drawStub = (side: 'left' | 'right') => ({
  content: '""',
  width: LENGTH,
  height: 1,
  background: `linear-gradient(to ${side}, var(${linkArrowColorVar}), transparent)`,
});

/** The stubs tell that a link goes on to a task out of sight. */
export const linkedLayer = style({
  selectors: {
    [`${SHOWN} &.with-left-link-fragment::before`]: {
      ...drawStub('left'),
      marginLeft: -LENGTH,
    },
    [`${SHOWN} &.with-right-link-fragment::after`]: {
      ...drawStub('right'),
      alignSelf: 'flex-end',
      marginRight: -LENGTH,
    },
  },
});
