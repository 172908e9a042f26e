/**
 * The window hides when it loses the keyboard, but its page is drawn as if it were seen. What moves
 * without end stands still under this mark, as each of its frames would cost processor time.
 */
const mark = (isResting: boolean) =>
  document.documentElement.toggleAttribute('data-resting', isResting);

mark(!document.hasFocus());
window.addEventListener('blur', () => mark(true));
window.addEventListener('focus', () => mark(false));
