export * from './actionTypes';
export * from './oneOffs';
