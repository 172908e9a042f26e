import { isAbsolute, join, relative } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

// The build puts the shell into dist/shell and the pages beside it, also when packaged.
const PAGES = join(__dirname, '../pages');
const WINDOW_PAGE = join(PAGES, 'page/index.html');
const ABOUT_PAGE = join(PAGES, 'shell/windows/About/index.html');

export const BRIDGE = join(__dirname, 'bridge.cjs');
export const WINDOW_ICON = join(__dirname, 'icons/icon.png');
export const trayFrameFile = (frame: number) => join(__dirname, `icons/dark/tray-${frame}.png`);

export const aboutPageAddress = () => {
  const address = pathToFileURL(ABOUT_PAGE);
  // One build may hold programs for several processors, so the running one says which it is.
  address.searchParams.set('ARCHITECTURE', process.arch);
  return address.href;
};

export const windowPageAddress = (buildMode: string, deploymentEnv: string) => {
  const address = pathToFileURL(WINDOW_PAGE);
  address.searchParams.set('BUILD_MODE', buildMode);
  address.searchParams.set('DEPLOYMENT_ENV', deploymentEnv);
  return address.href;
};

/**
 * Screens change the address's fragment and may change its query, so the file decides. On Windows
 * it may differ in case, in its drive letter at least.
 */
const pathFrom = (start: string, address: string) => {
  try {
    return relative(start, fileURLToPath(address));
  } catch {
    return undefined;
  }
};

export const isWindowPage = (address: string) => pathFrom(WINDOW_PAGE, address) === '';
export const isShellPage = (address: string) =>
  isWindowPage(address) || pathFrom(ABOUT_PAGE, address) === '';

/** Whether the address is that of a file that was built for the pages. */
export const isPageFile = (address: string) => {
  const path = pathFrom(PAGES, address) ?? '..';
  return !path.startsWith('..') && !isAbsolute(path);
};
