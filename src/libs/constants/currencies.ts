/** The code that means no currency. */
export const NO_CURRENCY_ISO_CODE = 'XXX';
