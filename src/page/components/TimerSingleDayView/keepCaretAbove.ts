/** Between the two, in px. */
const GAP = 12;

/** Scrolls the drawer until what is being typed stands clear of the element at its lower edge. */
export const keepCaretAbove = (element: HTMLElement | null) => {
  const selection = getSelection();
  if (!element || !selection?.isCollapsed || !selection.rangeCount) return;
  const caret = selection.getRangeAt(0).getBoundingClientRect();
  const covered = caret.bottom + GAP - element.getBoundingClientRect().top;
  if (covered > 0) element.closest('section')?.scrollBy({ top: covered });
};
