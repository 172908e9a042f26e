export { appendRepeatChanges } from './appendRepeatChanges';
export { persistChanges as default } from './persistChanges';
export { validateChanges } from './validateChanges';
