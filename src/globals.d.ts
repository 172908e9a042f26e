declare const __SHELL_SETTINGS__: import('../build/settings').ShellSettings;
declare const __PAGE_SETTINGS__: import('../build/settings').PageSettings;
declare const __APPLICATION__: { platform: string; version: string };
