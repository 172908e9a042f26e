export { InnerComponentWithTooltip } from './InnerComponentWithTooltip';
export { TopBar } from './TopBar';
export { default, TopCellComponent } from './TopCell';
export { TopCellInner } from './TopCellInner';
export { useTopCellDunavoData } from './useTopCellDunavoData';
