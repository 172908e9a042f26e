import { Menu } from 'electron';

/**
 * On macOS the keys for copying, pasting and undo come from this menu. Elsewhere they work without
 * one. The platform's own menu would reload or zoom the tray window.
 */
export const setApplicationMenu = () =>
  Menu.setApplicationMenu(
    process.platform === 'darwin'
      ? Menu.buildFromTemplate([
          { label: 'Tavro', submenu: [{ role: 'close' }, { role: 'quit' }] },
          { role: 'editMenu' },
        ])
      : null,
  );
