export * from './messages';
export { useMainListener } from './useMainListener';
export { useMainMessenger } from './useMainMessenger';
