/** Every channel between the shell and its pages, by key. */
export const MESSAGES = {
  NAVIGATION: 'external-navigation',
  TRAY_TIME: 'tray-time',
  REQUEST_QUIT: 'request-quit',
  TRAY_TIME_TOGGLE: 'tray-time-toggle',
  ABOUT_WINDOW_SHOW: 'about-window-show',
  APP_RESTORE: 'app:restore',
  APP_QUITTING: 'app:quitting',
  UNSAVED_WORK: 'unsaved-work',
  WINDOW_RELOAD: 'window-reload',
  WINDOW_SIGHT: 'window-sight',
  GOOGLE_TOKEN_REQUEST: 'request:google-token',
  GOOGLE_TOKEN_RESPONSE: 'response:google-token',
  STORED_SIGN_IN_REQUEST: 'request:stored-sign-in',
  STORED_SIGN_IN_RESPONSE: 'response:stored-sign-in',
  STORED_SIGN_IN_REPLACE: 'replace:stored-sign-in',
  STORED_SIGN_IN_REMOVE: 'remove:stored-sign-in',
} as const;

export type MessageKey = keyof typeof MESSAGES;
export type Channel = (typeof MESSAGES)[MessageKey];

// Pages name a channel by its key.
export const NAVIGATION = 'NAVIGATION' satisfies MessageKey;
export const TRAY_TIME = 'TRAY_TIME' satisfies MessageKey;
export const REQUEST_QUIT = 'REQUEST_QUIT' satisfies MessageKey;
export const TRAY_TIME_TOGGLE = 'TRAY_TIME_TOGGLE' satisfies MessageKey;
export const ABOUT_WINDOW_SHOW = 'ABOUT_WINDOW_SHOW' satisfies MessageKey;
export const APP_RESTORE = 'APP_RESTORE' satisfies MessageKey;
export const APP_QUITTING = 'APP_QUITTING' satisfies MessageKey;
export const UNSAVED_WORK = 'UNSAVED_WORK' satisfies MessageKey;
export const WINDOW_RELOAD = 'WINDOW_RELOAD' satisfies MessageKey;
export const WINDOW_SIGHT = 'WINDOW_SIGHT' satisfies MessageKey;
export const GOOGLE_TOKEN_REQUEST = 'GOOGLE_TOKEN_REQUEST' satisfies MessageKey;
export const GOOGLE_TOKEN_RESPONSE = 'GOOGLE_TOKEN_RESPONSE' satisfies MessageKey;
export const STORED_SIGN_IN_REQUEST = 'STORED_SIGN_IN_REQUEST' satisfies MessageKey;
export const STORED_SIGN_IN_RESPONSE = 'STORED_SIGN_IN_RESPONSE' satisfies MessageKey;
export const STORED_SIGN_IN_REPLACE = 'STORED_SIGN_IN_REPLACE' satisfies MessageKey;
export const STORED_SIGN_IN_REMOVE = 'STORED_SIGN_IN_REMOVE' satisfies MessageKey;

/** What a page sends to the shell, channel by channel. */
export type PageToShell = {
  'external-navigation': [address: string];
  /** "HH:MM", or empty when no timer runs. */
  'tray-time': [time: string];
  'request-quit': [];
  'tray-time-toggle': [shown: 0 | 1];
  'about-window-show': [];
  /** Answers "app:quitting": the shell goes on for as long as there is some. */
  'unsaved-work': [isThereAny: 0 | 1];
  'window-reload': [];
  'request:google-token': [];
  'request:stored-sign-in': [];
  'replace:stored-sign-in': [accountsInfo: string];
  'remove:stored-sign-in': [];
};

/** What the shell sends to the window page, channel by channel. */
export type ShellToPage = {
  'app:restore': [];
  /** The page ends in a second, or once it has saved: what somebody is writing has to be sent now. */
  'app:quitting': [];
  /** Whether the user can see the window; it may have lost the keyboard and still be seen. */
  'window-sight': [isInSight: boolean];
  /** Null when the sign-in couldn't begin. */
  'response:google-token': [accessToken: string | null];
  /** The stored text, or null when there is none. */
  'response:stored-sign-in': [accountsInfo: string | null];
};

/** What a page finds under `api` on its global object. */
export type PageBridge = {
  send<C extends keyof PageToShell>(channel: C, ...payload: PageToShell[C] | [null]): void;
  receive<C extends keyof ShellToPage>(
    channel: C,
    callback: (...payload: ShellToPage[C]) => void,
  ): void;
};
