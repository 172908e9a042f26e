import { platform } from '@/libs/web/detect';

const isMac = platform === 'mac';

export const MetaSymbol = isMac ? '⌘' : 'Ctrl';

const prefix = isMac ? '⌘' : 'Ctrl + ';

/** The label of a shortcut: "⌘K", or "Ctrl + K". */
const withMetaSymbol = (hotkey: string) => prefix + hotkey.toUpperCase();

export default withMetaSymbol;
