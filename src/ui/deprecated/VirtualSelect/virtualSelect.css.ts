import { recipe } from '@vanilla-extract/recipes';

/** For the description line of an option: it begins where the label does. */
export const virtualSelect = recipe({
  variants: {
    icon: {
      default: {},
      left: { selectors: { '&&': { paddingLeft: 31 } } },
    },
  },
});
