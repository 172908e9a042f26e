/** Only the web client keeps its route in the store. */
export type LocationPart = { router?: { location?: { pathname?: string } } } | undefined;

export const getLocationPathname = (state: LocationPart): string =>
  state?.router?.location?.pathname ?? '';
