/**
 * Names each text or picture that sticks out of a box around it, or is cut off by one. What
 * scrolls, ends in "…" or is placed outside may do so. Runs in the page, so it imports nothing.
 */
export const findOverflows = () => {
  const TOLERANCE = 1;
  const PICTURES = 'svg, img, input, textarea, button';
  const SHAPES = 'path, circle, ellipse, rect, line, polyline, polygon';
  const found = new Set<string>();

  const nameOf = (element: Element) => element.outerHTML.replace(/>.*/s, '>').slice(0, 120);

  const measure = (inner: DOMRect, outer: DOMRect) => ({
    across: Math.max(outer.left - inner.left, inner.right - outer.right),
    down: Math.max(outer.top - inner.top, inner.bottom - outer.bottom),
  });

  /** `spare` is the part of the height that may stick out, since nothing is drawn there. */
  const follow = (what: string, rect: DOMRect, start: Element | null, spare = 0) => {
    for (let box = start; box && !box.matches('main'); box = box.parentElement) {
      const { display, overflowX, overflowY, position, textOverflow } = getComputedStyle(box);
      const outer = box.getBoundingClientRect();
      const isCut = overflowX !== 'visible';
      const isFolded = isCut && Math.min(outer.width, outer.height) <= 1;
      const isScrolled = /auto|scroll/.test(overflowX + overflowY);
      if (isFolded || isScrolled || (isCut && textOverflow === 'ellipsis')) return;

      const { across, down } = measure(rect, outer);
      const outside = Math.max(across, down - spare);
      if (display !== 'contents' && outside > TOLERANCE) {
        found.add(`${what} is ${outside.toFixed(1)} px outside ${nameOf(box)}`);
        return;
      }
      if (/absolute|fixed/.test(position)) return;
    }
  };

  const followText = (text: Text, element: Element) => {
    const range = document.createRange();
    range.selectNodeContents(text);
    // Letters are lower than the line that their font asks for.
    const spare = Number.parseFloat(getComputedStyle(element).fontSize) / 4;
    for (const rect of range.getClientRects()) {
      follow(`"${text.data.trim()}"`, rect, element, spare);
    }
  };

  const followShape = (shape: Element) => {
    const svg = shape.closest('svg');
    if (!svg || shape.closest('defs, clipPath, mask')) return;
    // The box that the browser tells of a turned shape is larger than the shape.
    if (shape instanceof SVGGraphicsElement && shape.getCTM()?.b) return;
    const { across, down } = measure(shape.getBoundingClientRect(), svg.getBoundingClientRect());
    if (Math.max(across, down) > TOLERANCE / 4) {
      found.add(`${nameOf(shape)} is cut off by ${nameOf(svg)}`);
    }
  };

  for (const box of document.querySelectorAll('section:not([data-overflows]) [data-state-box]')) {
    const nodes = document.createTreeWalker(box, NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT);
    while (nodes.nextNode()) {
      const node = nodes.currentNode;
      const element = node instanceof Element ? node : node.parentElement;
      if (!element?.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue;
      if (element.matches(SHAPES)) followShape(element);
      else if (node instanceof Text && !element.closest('svg')) followText(node, element);
      else if (node === element && element.matches(PICTURES)) {
        follow(nameOf(element), element.getBoundingClientRect(), element.parentElement);
      }
    }
  }
  return [...found];
};
