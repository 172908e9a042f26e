import { join, relative } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';

// The build puts the shell into dist/shell and the pages beside it, also when packaged.
const WINDOW_PAGE = join(__dirname, '../pages/page/index.html');
const ABOUT_PAGE = join(__dirname, '../pages/shell/windows/About/index.html');

export const BRIDGE = join(__dirname, 'bridge.cjs');
export const WINDOW_ICON = join(__dirname, 'icons/icon.png');
export const trayFrameFile = (frame: number) => join(__dirname, `icons/dark/tray-${frame}.png`);

export const aboutPageAddress = () => pathToFileURL(ABOUT_PAGE).href;

export const windowPageAddress = (buildMode: string, deploymentEnv: string) => {
  const address = pathToFileURL(WINDOW_PAGE);
  address.searchParams.set('BUILD_MODE', buildMode);
  address.searchParams.set('DEPLOYMENT_ENV', deploymentEnv);
  return address.href;
};

// Screens change the address's fragment and may change its query, so the file decides.
const isAt = (file: string, address: string) => {
  try {
    // On Windows a page's address may differ from the file's in case, in its drive letter at least.
    return relative(file, fileURLToPath(address)) === '';
  } catch {
    return false;
  }
};

export const isWindowPage = (address: string) => isAt(WINDOW_PAGE, address);
export const isShellPage = (address: string) => isWindowPage(address) || isAt(ABOUT_PAGE, address);
