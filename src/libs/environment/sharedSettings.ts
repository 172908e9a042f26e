/** The settings that both programs carry; each finds them among its own. */
export const sharedSettings =
  typeof __PAGE_SETTINGS__ === 'undefined' ? __SHELL_SETTINGS__ : __PAGE_SETTINGS__;
