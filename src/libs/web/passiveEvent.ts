import { noop } from '@/libs/utils/noop';

const detectPassiveListeners = () => {
  let isSupported = false;
  const options = {
    get passive() {
      isSupported = true;
      return true;
    },
  };
  try {
    window.addEventListener('test', noop, options);
    window.removeEventListener('test', noop);
  } catch {
    return false;
  }
  return isSupported;
};

/** Listener options for events that come in quick succession, such as scroll and resize. */
export const passiveEvent = detectPassiveListeners() ? { passive: true } : false;
