export { groupScheduledItemsPerDay } from '../rowMetas/groupScheduledItemsPerDay';
export * from './reportHeader';
export * from './reportHighlights';
export * from './reportItems';
