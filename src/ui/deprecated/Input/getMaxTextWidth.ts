/** How wide the input may become in its box, in pixels; nothing while the box isn't laid out. */
export const getMaxTextWidth = (
  container: HTMLElement | null,
  /** Given when it follows the text. */
  suffix: HTMLElement | null,
): number | undefined => {
  if (!container?.offsetWidth) return undefined;
  const width = suffix
    ? (container.parentElement?.offsetWidth ?? 0) - suffix.offsetWidth - 16 - 10
    : container.offsetWidth - 24;
  return Math.max(width, 0);
};
