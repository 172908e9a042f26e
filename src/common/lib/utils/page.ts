/** Whether the page's path contains the text. */
export const isActive = (path: string): boolean => window.location.pathname.includes(path);

export const shouldShowActivityByDefault = (): boolean =>
  window.location.search.includes('notificationFeed=1');

/**
 * Does nothing on a page without a title element.
 */
export const setTitle = (title: string): void => {
  const element = document.querySelector('title');
  if (element) element.textContent = title;
};

/**
 * Joined after the size and position to form the third argument of window.open.
 */
const FEATURES =
  'toolbar=no, location=no, directories=no, status=no, menubar=no, scrollbars=no, resizable=no, copyhistory=no';

/** Opens a window in the middle of the page's own. */
export const popupWindow = (
  url: string,
  name: string,
  width = 680,
  height = 840,
): Window | null => {
  // `window.top` is null once the page's frame is detached; zeros then stand in.
  const { outerWidth = 0, outerHeight = 0, screenX = 0, screenY = 0 } = window.top ?? {};
  // Half the page's window minus half the popup: 1280 / 2 + 0 - 680 / 2 = 300.
  const left = outerWidth / 2 + screenX - width / 2;
  const top = outerHeight / 2 + screenY - height / 2;
  const place = `width=${width}, height=${height}, top=${top}, left=${left}`;
  return window.open(url, name, `${place}, ${FEATURES}`);
};
