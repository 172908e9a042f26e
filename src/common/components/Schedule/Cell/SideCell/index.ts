export { default, default as SideCell } from './SideCell';
export { usePrintStylesOverride } from './usePrintStylesOverride';
