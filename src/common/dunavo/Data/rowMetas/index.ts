export { groupScheduledItemsPerDay } from './groupScheduledItemsPerDay';
export { RowMetas } from './RowMetas';
export * from './rowMetaOperations';
