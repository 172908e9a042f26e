import { recipe } from '@vanilla-extract/recipes';

export const milestoneColorVar = '--milestoneColor';
export const milestoneBorderColorVar = '--milestoneBorderColor';

const hollow = (line: string) => ({
  border: `${line} var(${milestoneBorderColorVar})`,
  background: 'white',
});

export const milestoneCircle = recipe({
  base: {
    boxSizing: 'border-box',
    display: 'inline-block',
    width: 10,
    minWidth: 10,
    height: 10,
    marginRight: 4,
    borderRadius: '50%',
  },
  variants: {
    /** By `ProjectStatus`. */
    status: {
      0: hollow('1.5px dotted'),
      1: hollow('1px solid'),
      2: { background: `var(${milestoneColorVar})` },
    },
  },
});
