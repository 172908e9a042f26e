export { KEYS } from './KEYS';
export { ListOption } from './ListOption';
export type { SelectOption } from './SelectOption';
export type { OptionGroup, SelectInstance, SelectRow } from './VirtualSelectProps';
export { VirtualSelectWithRef as default } from './VirtualSelectWithRef';
