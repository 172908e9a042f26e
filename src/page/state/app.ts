export type AppPrefs = {
  /** Whether the tray shows the running time; the preferences screen writes the numbers. */
  showTrayTime?: boolean | 0 | 1;
};

export type AppState = {
  /** Those of the signed-in account. */
  appPrefs: AppPrefs;
  loaded: boolean;
};
