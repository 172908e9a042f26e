import type { Page } from 'playwright-core';

const MOST_CONTROLS = 500;

/** Runs in the page, so it uses nothing from outside. Knows how all looked before the first Tab. */
const watchFocus = () => {
  const VISIBLE = [
    'outline',
    'box-shadow',
    'border',
    'border-bottom',
    'background',
    'color',
    'fill',
    'stroke',
    'display',
    'text-decoration',
    'clip-path',
    'opacity',
    'transform',
    'visibility',
    'width',
    'height',
  ];
  const lookOf = (element: Element) =>
    ['', '::before', '::after']
      .map((part) => getComputedStyle(element, part))
      .flatMap((style, index) =>
        index > 0 && style.content === 'none'
          ? 'not drawn'
          : VISIBLE.map((property) => style.getPropertyValue(property)),
      )
      .join();
  const allOf = (box: Element) => [box, ...box.querySelectorAll('*')];
  const nameOf = (control: Element) => control.outerHTML.slice(0, 160);

  const boxes = [...document.querySelectorAll('[data-state-box]:not([inert])')];
  const looksAtRest = new Map(boxes.map((box) => [box, allOf(box).map(lookOf)]));
  /** Looks first where a focus mostly shows: all styles of a whole grid take long. */
  const hasChanged = (box: Element, focused: Element) => {
    const atRest = looksAtRest.get(box);
    const elements = allOf(box);
    if (atRest?.length !== elements.length) return true;
    const differs = (element: Element, index: number) => lookOf(element) !== atRest[index];
    const isNear = (element: Element) => element.contains(focused) || focused.contains(element);
    return (
      elements.some((element, index) => isNear(element) && differs(element, index)) ||
      elements.some((element, index) => !isNear(element) && differs(element, index))
    );
  };
  const reached = new Set<Element>();
  let last: Element | undefined;
  let unreached = boxes
    .flatMap((box) => [...box.querySelectorAll<HTMLElement>('*')])
    // Links in an editable text are part of it, though they say that Tab reaches them.
    .filter((each) => !each.parentElement?.isContentEditable && !each.closest('[inert]'))
    .filter((each) => each.tabIndex >= 0 && each.checkVisibility() && !each.matches(':disabled'));

  const isReachedWith = (control: Element, focused: Element) =>
    control.contains(focused) ||
    (control instanceof HTMLInputElement &&
      focused instanceof HTMLInputElement &&
      control.type === 'radio' &&
      control.name === focused.name);

  /** Dragged, or pressed for a form of the host; the grid has no keys for it. Its controls do. */
  const GRID_ITEM = '#schedule-container:not(.timer-view) .ItemWrapper';
  const CONTROL = 'a, button, input, select, textarea, label, [tabindex]';
  const hasPointer = (element: Element | null) =>
    element !== null && getComputedStyle(element).cursor === 'pointer';
  const isForMouseAlone = (element: Element) =>
    hasPointer(element) &&
    !hasPointer(element.parentElement) &&
    !element.closest(`svg, ${GRID_ITEM}, [data-state-box] :is(${CONTROL})`) &&
    !element.querySelector(CONTROL);

  /** Tab selects the text of a field, which is all that shows the focus of one to be read only. */
  const isSelectedText = (element: Element) =>
    element instanceof HTMLInputElement &&
    element.readOnly &&
    element.selectionStart !== element.selectionEnd;

  return {
    /** What is wrong with the focus as it is now; it's over once Tab leads to nothing new. */
    look: () => {
      const focused = document.activeElement ?? document.body;
      const box = focused.closest('[data-state-box]');
      // A full text area keeps the Tab key; what comes behind it is told as never reached.
      if (!box || focused === last) return { isOver: true };
      if (reached.has(focused)) {
        return { isOver: true, fault: `Tab leads back to: ${nameOf(focused)}` };
      }
      reached.add(focused);
      last = focused;
      unreached = unreached.filter((control) => !isReachedWith(control, focused));
      const isSeen = isSelectedText(focused) || hasChanged(box, focused);
      return { isOver: false, fault: isSeen ? undefined : `unseen focus: ${nameOf(focused)}` };
    },
    getUnreached: () => [
      ...unreached
        // A grid that has scrolled with the focus keeps only what is in sight.
        .filter(({ isConnected }) => isConnected)
        .map((control) => `never reached by Tab: ${nameOf(control)}`),
      ...boxes
        .flatMap((box) => [...box.querySelectorAll('*')])
        .filter(isForMouseAlone)
        .map((element) => `only for the mouse: ${nameOf(element)}`),
    ],
  };
};

/** Goes through all controls with the Tab key. */
export const findFocusFaults = async (page: Page) => {
  await page.locator('main').focus();
  const watch = await page.evaluateHandle(watchFocus);
  const faults: string[] = [];
  for (let count = 0; count < MOST_CONTROLS; count += 1) {
    await page.keyboard.press('Tab');
    const { isOver, fault } = await watch.evaluate(({ look }) => look());
    if (fault) faults.push(fault);
    if (isOver) break;
  }
  return [...faults, ...(await watch.evaluate(({ getUnreached }) => getUnreached()))];
};
