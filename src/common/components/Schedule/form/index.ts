export * from './clockRanges';
export * from './formDefaults';
export { getOneOffsToRemove } from './getOneOffsToRemove';
export * from './mutateRepeatingEntity';
export * from './numberTexts';
export * from './questions';
export * from './updateTypes';
