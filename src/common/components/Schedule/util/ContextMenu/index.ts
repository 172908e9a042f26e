export { default } from './ContextMenu';
export { ContextMenuModal } from './ContextMenuModal';
export { ContextShortcuts } from './ContextShortcuts';
export * from './contextOptions';
export { getContextMenuPosition, ITEM_HEIGHT, ITEM_WIDTH } from './getContextMenuPosition';
export type { ContextMenuPosition } from './types';
