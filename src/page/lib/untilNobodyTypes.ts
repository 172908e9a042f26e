import { delay } from '@/common/lib/promise';

const isTyping = () =>
  document.hasFocus() &&
  document.activeElement?.matches('input, textarea, [contenteditable="true"]') === true;

/** For questions that come by themselves: they would take the keys of whoever is typing. */
export const untilNobodyTypes = async (): Promise<void> => {
  while (isTyping()) {
    await new Promise((resolve) => {
      document.addEventListener('focusout', resolve, { once: true });
    });
    // The next field has the focus a moment later.
    await delay(0);
  }
};
