/** Those colours of the older kit's table that modules below the kit draw with. */
export const legacyColors = { charcoalGrey: '#363d46', blueGrey: '#868d92' } as const;

/** The older design tokens, the same in every colour theme. */
export const ZEP = {
  Lt: {
    Emphasis: {
      High: '#242C39',
      Medium: '#344765',
      Low: '#8290AA',
      Disabled: '#A6B3C7',
      White: '#FFFFFF',
      Primary: '#2E5FE8',
    },
  },
} as const;
