export { ReadOnlyField, ReadOnlyField as default } from './ReadOnlyField';
