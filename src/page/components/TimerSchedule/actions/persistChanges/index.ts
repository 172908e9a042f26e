export { appendRepeatChanges } from '@/common/components/Schedule/form/appendRepeatChanges';
export { persistChanges as default } from './persistChanges';
export { validateChanges } from './validateChanges';
