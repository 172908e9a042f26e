export type Box = { x: number; y: number; width: number; height: number };

export type DeskWindow = Box & {
  id: number;
  /** The page's address on this desk; empty until the program loads one. */
  address: string;
  hasTitleBar: boolean;
  isTransparent: boolean;
  isVisible: boolean;
  isFocused: boolean;
};

export type DeskDialog = {
  id: number;
  title: string;
  message: string;
  detail: string;
  buttons: string[];
};

/** All that stands on the desk; the page gets it anew after each change. */
export type DeskState = {
  tray: { image: string; title: string; toolTip: string } | null;
  /** The labels of the menu that is open. */
  openMenu: string[] | null;
  windows: DeskWindow[];
  dialogs: DeskDialog[];
};

export type ProgramToDesk =
  | { type: 'state'; state: DeskState }
  | { type: 'open-address'; address: string }
  | { type: 'notice'; text: string };

export type DeskToProgram =
  | { type: 'layout'; screen: Box; icon: Box }
  | { type: 'icon-click'; isRightClick: boolean; metaKey: boolean }
  | { type: 'menu-click'; index: number }
  | { type: 'click-elsewhere' }
  | { type: 'close-window'; id: number }
  | { type: 'dialog-answer'; id: number; button: number };

/** `from` is the address of the page that sends. */
export type FrameToProgram = { from: string } & (
  | { type: 'message'; channel: string; payload: unknown[] }
  | { type: 'navigate'; to: string }
  | { type: 'open-window'; address: string }
  | { type: 'focus' }
  | { type: 'loaded' }
);

export type ProgramToFrame =
  | { type: 'message'; channel: string; payload: unknown[] }
  | { type: 'navigate'; to: string }
  | { type: 'reload' };
