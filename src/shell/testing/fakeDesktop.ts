import { EventEmitter } from 'node:events';
import { vi } from 'vitest';

class FakeWebContents extends EventEmitter {
  openWindow?: (details: { url: string }) => unknown;
  answerPermission?: (...request: unknown[]) => void;
  hasDevToolsFocus = false;
  send = vi.fn();
  openDevTools = vi.fn();
  isDevToolsFocused = () => this.hasDevToolsFocus;
  isDevToolsOpened = () => this.hasDevToolsFocus;
  reloadIgnoringCache = () => this.emit('did-navigate');
  forcefullyCrashRenderer = () => this.emit('render-process-gone', {}, { reason: 'crashed' });
  setWindowOpenHandler(handler: FakeWebContents['openWindow']) {
    this.openWindow = handler;
  }
  session = {
    setPermissionRequestHandler: (handler: FakeWebContents['answerPermission']) => {
      this.answerPermission = handler;
    },
    clearCache: async () => undefined,
  };
}

class FakeWindow extends EventEmitter {
  static all: FakeWindow[] = [];
  static getAllWindows = () => FakeWindow.all.filter((window) => !window.isDestroyed());
  address = '';
  state = { isVisible: false, isFocused: false, isMinimized: false, isDestroyed: false };
  private readonly contents = new FakeWebContents();
  position = [0, 0];

  constructor(readonly options: Record<string, unknown>) {
    super();
    FakeWindow.all.push(this);
  }
  private get alive() {
    if (this.state.isDestroyed) throw new TypeError('Object has been destroyed');
    return this.state;
  }
  get webContents() {
    this.alive;
    return this.contents;
  }
  isDestroyed = () => this.state.isDestroyed;
  isVisible = () => this.alive.isVisible;
  isFocused = () => this.alive.isFocused;
  isMinimized = () => this.alive.isMinimized;
  async loadURL(address: string) {
    this.address = address;
  }
  setBounds({ x, y }: { x: number; y: number }) {
    this.alive;
    this.position = [x, y];
  }
  show() {
    this.alive.isVisible = true;
    this.emit('show');
  }
  hide() {
    this.alive.isVisible = false;
    this.state.isFocused = false;
    this.emit('hide');
  }
  minimize() {
    this.alive.isMinimized = true;
    this.emit('minimize');
  }
  restore() {
    this.alive.isMinimized = false;
  }
  setVisibleOnAllWorkspaces = vi.fn();
  focus() {
    this.alive.isFocused = true;
    this.emit('focus');
  }
  close() {
    const event = { preventDefault: vi.fn() };
    this.emit('close', event);
    if (event.preventDefault.mock.calls.length > 0) return;
    this.state.isDestroyed = true;
    this.emit('closed');
  }
}

class FakeTray extends EventEmitter {
  title = '';
  toolTip = '';
  isGone = false;
  menu?: { label: string; click: () => void }[];
  constructor(public image: { path: string }) {
    super();
    trays.push(this);
  }
  setImage(image: { path: string }) {
    this.image = image;
  }
  setTitle(title: string) {
    if (this.isGone) throw new Error('Tray is destroyed');
    this.title = title;
  }
  setToolTip(toolTip: string) {
    this.toolTip = toolTip;
  }
  setIgnoreDoubleClickEvents = vi.fn();
  isDestroyed = () => this.isGone;
  destroy() {
    this.isGone = true;
  }
  getBounds = () => ({ x: 1000, y: 0, width: 24, height: 24 });
  click(keys = {}, icon = this.getBounds()) {
    this.emit('click', keys, icon);
  }
  popUpContextMenu(menu: FakeTray['menu']) {
    this.menu = menu;
  }
  get frame() {
    return Number(/tray-(\d+)\.png$/.exec(this.image.path)?.[1]);
  }
}
const trays: FakeTray[] = [];

/** The platform's objects, without a desktop. */
export const createFakeDesktop = () => {
  trays.length = 0;
  FakeWindow.all = [];
  const app = Object.assign(new EventEmitter(), {
    isPackaged: false,
    hasLock: true,
    quit: vi.fn(),
    getVersion: () => '1.2.3',
    getPath: () => '/nowhere',
    requestSingleInstanceLock: vi.fn(() => app.hasLock),
    setAsDefaultProtocolClient: vi.fn(),
    removeAsDefaultProtocolClient: vi.fn(),
    setUserTasks: vi.fn(),
    relaunch: vi.fn(),
    dock: { hide: vi.fn() },
    hide: vi.fn(),
    show: vi.fn(),
  });
  const electron = {
    app,
    BrowserWindow: FakeWindow,
    Tray: FakeTray,
    Menu: { buildFromTemplate: (items: unknown) => items, setApplicationMenu: vi.fn() },
    nativeImage: { createFromPath: (path: string) => ({ path, setTemplateImage: vi.fn() }) },
    // Two displays side by side.
    screen: {
      getDisplayMatching: ({ x }: { x: number }) => ({
        workArea: { x: x < 1440 ? 0 : 1440, y: 24, width: 1440, height: 876 },
      }),
      getCursorScreenPoint: () => ({ x: 700, y: 10 }),
    },
    ipcMain: new EventEmitter(),
    powerMonitor: new EventEmitter(),
    shell: { openExternal: vi.fn(async (_address: string) => {}) },
    dialog: {
      /** The user goes on typing, and presses Enter. */
      showMessageBox: vi.fn(
        async (_parent: FakeWindow, options: { message: string; defaultId?: number }) => ({
          response: options.defaultId ?? 0,
        }),
      ),
    },
    net: { fetch: vi.fn() },
    protocol: { handle: vi.fn() },
    safeStorage: {
      isAsyncEncryptionAvailable: async () => true,
      encryptStringAsync: vi.fn(async (text: string) => Buffer.from(text)),
    },
    autoUpdater: Object.assign(new EventEmitter(), {
      setFeedURL: vi.fn(),
      checkForUpdates: vi.fn(),
      quitAndInstall: vi.fn(),
    }),
  };
  return {
    ...electron,
    electron,
    get mainWindow() {
      return FakeWindow.all[0] as FakeWindow;
    },
    get tray() {
      return trays[0] as FakeTray;
    },
    /** As a page at the address would; the window page by default. */
    send(channel: string, payload?: unknown, url = `${FakeWindow.all[0]?.address}#/day`) {
      electron.ipcMain.emit(channel, { senderFrame: { url } }, payload);
    },
  };
};
