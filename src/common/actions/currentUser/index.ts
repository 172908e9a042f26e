export * from './actionTypes';
export * from './company';
export * from './preferenceKeys';
export * from './preferences';
export * from './sanitizeUserPrefs';
export * from './user';
