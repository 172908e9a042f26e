/*
 * Looks up page elements by a data attribute and works out a padded, shifted frame around the
 * first match. The search runs during render and is kept until the data, the selector or the
 * measured window size changes.
 */
import { useMemo } from 'react';
import { useWindowSize } from './useWindowSize';

export const DEFAULT_PADDING: [horizontal: number, vertical: number] = [4, 4];
const SETTLED_MS = 600;

export type AnchorConfig = {
  padding?: [horizontal: number, vertical: number];
  offset?: { x?: number; y?: number };
};

type Anchor<Config> = { id: string; config?: Config };
export type AnchorRecord<Config = AnchorConfig> = { anchors: readonly Anchor<Config>[] };

type AnchorRect = { top: number; left: number; width: number; height: number };
type AnchorResult<Config> = {
  rect: AnchorRect | undefined;
  id?: string;
  config?: Config;
  element?: Element;
};

/**
 * `top` and `left` are relative to the viewport. With the default padding, an element 20 wide at
 * left 100 gives left 96 and width 28.
 */
const getRect = (element: Element, { padding, offset }: AnchorConfig = {}): AnchorRect => {
  const [horizontal, vertical] = padding ?? DEFAULT_PADDING;
  const { top, left, width, height } = element.getBoundingClientRect();
  return {
    top: top - vertical + (offset?.y ?? 0),
    left: left - horizontal + (offset?.x ?? 0),
    width: width + 2 * horizontal,
    height: height + 2 * vertical,
  };
};

const findAnchor = <Config extends AnchorConfig>(
  anchors: readonly Anchor<Config>[],
  selector: string,
): AnchorResult<Config> => {
  for (const { id, config } of anchors) {
    // `*=` accepts an id anywhere within the attribute, so 'timer' also finds "timer-start" and
    // the order of `anchors` decides.
    const element = document.querySelector(`[data-${selector}-id*="${CSS.escape(id)}"]`);
    if (element) return { id, rect: getRect(element, config), config, element };
  }
  return { rect: undefined };
};

/** Where the first anchor that the page shows stands; found anew when `data` or the window changes. */
export const useAnchor = <Config extends AnchorConfig>(
  data?: AnchorRecord<Config>,
  selector = 'product-tour',
): AnchorResult<Config> => {
  // The size serves only as a reason to search again. It is undefined on the first render, so the
  // measurement that follows brings a second search, which can find elements mounted in the same
  // pass.
  const { width, height } = useWindowSize(true, SETTLED_MS);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new window size moves the anchors
  return useMemo(
    () => (data ? findAnchor(data.anchors, selector) : { rect: undefined }),
    [data, selector, width, height],
  );
};
