const STORAGE_KEY = 'debugTaskNames';

// Held in memory, since every schedule item asks for it while it is built.
let enabled: boolean | undefined;

/** Whether schedule items show their record's id before the name. */
export const getIsDebugTaskNamesEnabled = (): boolean => {
  enabled ??= localStorage.getItem(STORAGE_KEY) === 'true';
  return enabled;
};

export const setDebugTaskNames = (on: boolean) => {
  enabled = on;
  localStorage.setItem(STORAGE_KEY, String(on));
};
