type GlobalPageData = { currency: string };

let globalPageData: GlobalPageData = { currency: 'USD' };

/** For older code without access to the store; new code selects such values from there. */
export const DO_NOT_USE_getGlobalPageData = () => globalPageData;

/** Replaces the record whole. */
export const DO_NOT_USE_setGlobalPageData = (unsafeData: GlobalPageData) => {
  globalPageData = unsafeData;
};
