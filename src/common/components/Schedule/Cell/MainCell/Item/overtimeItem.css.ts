import { style } from '@vanilla-extract/css';

const OVERTIME_RED = '232, 16, 16';
const backgroundOpacityVar = '--backgroundOpacityVar';

export const overtimeItemBox = style({
  boxSizing: 'border-box',
  position: 'absolute',
  overflow: 'hidden',
  borderTop: `2px solid rgb(${OVERTIME_RED})`,
  background: `rgba(${OVERTIME_RED}, var(${backgroundOpacityVar}))`,
  transition: 'background 0.25s ease',
  vars: { [backgroundOpacityVar]: '0.2' },
  selectors: { '&[data-is-forced="true"]': { vars: { [backgroundOpacityVar]: '0.1' } } },
});
