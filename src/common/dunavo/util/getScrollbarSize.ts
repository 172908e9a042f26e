let size: number | undefined;

const measure = (): number => {
  const box = document.createElement('div');
  box.style.cssText = 'position: absolute; width: 50px; height: 50px; overflow: scroll';
  document.body.append(box);
  const width = box.offsetWidth - box.clientWidth;
  box.remove();
  return width;
};

/** Width in pixels of a vertical scroll bar, and one more; measured once. */
export const getScrollbarSize = (recalculate = false): number => {
  if (size === undefined || recalculate) size = measure() + 1;
  return size;
};
