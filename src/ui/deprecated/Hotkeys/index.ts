export { default, default as Hotkeys } from './Hotkeys';
export { default as withMetaSymbol, MetaSymbol } from './withMetaSymbol';
