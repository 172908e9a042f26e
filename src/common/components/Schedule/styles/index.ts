export * from './bars';
export * from './frame';
export * from './GlobalStyleOverrides';
export * from './getCursor';
export { getGridBackground } from './gridBackground';
export * from './PinTarget';
export { PlaceholderRow, RowGroup, SideCellShadowLayer } from './rows';
