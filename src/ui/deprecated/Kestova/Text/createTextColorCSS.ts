/** Declarations that give a block one colour, its icons of every kind included. */
export const createTextColorCSS = (color: string) => `
  color: ${color};
  svg {
    --svg-icon-color: ${color};
    .stroke {
      stroke: ${color};
    }
    .fill {
      fill: ${color};
    }
  }
`;
