export * from './typeScale';
