import type { Tray } from 'electron';
import { FRAME_COUNT, renderIconIndex } from './trayFrames';
import { showTrayTime } from './trayTexts';

const FRAME_INTERVAL = 50;
const TITLE_INTERVAL = 500;

/** Turns the icon, and blinks the colon of the running time when that stands beside it. */
export const renderAnimation = (tray: Tray) => {
  let frame = 1;
  const frameTimer = setInterval(() => {
    tray.setImage(renderIconIndex(frame));
    frame = frame === FRAME_COUNT ? 1 : frame + 1;
  }, FRAME_INTERVAL);

  let hasColon = true;
  const refreshTitle = () => {
    showTrayTime(tray, hasColon);
    hasColon = !hasColon;
  };
  refreshTitle();
  const titleTimer = setInterval(refreshTitle, TITLE_INTERVAL);

  return {
    clear() {
      clearInterval(frameTimer);
      clearInterval(titleTimer);
      tray.setImage(renderIconIndex());
      tray.setTitle('');
    },
  };
};
