export * from './roles';
export * from './scales';
export { ZEP } from './ZEP';
