import { type Ref, type RefObject, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { getShortcutName } from '@/ui/deprecated/Hotkeys/getShortcutName';
import { useOpeners } from '@/ui/helpers/useOpeners';
import './dropStrayPresses';

type Layer = {
  order: number;
  answers: (event: KeyboardEvent) => boolean | undefined;
  close: (event: KeyboardEvent) => void;
};

/** All that lie over the page, the topmost last. */
const layers: Layer[] = [];
let lastOrder = 0;
/** What the key that is held down was pressed over: it closes one layer, however long it's held. */
let topAtPress: Layer | undefined;
let isAnswered = false;

const closeTopmost = (event: KeyboardEvent) => {
  if (event.isComposing || getShortcutName(event) !== 'Escape') return;
  const top = layers.at(-1);
  const isBrowsersOwn = !!document.querySelector('dialog[open]');
  if (event.repeat) isAnswered ||= top !== topAtPress;
  else {
    topAtPress = top;
    isAnswered = isBrowsersOwn || !!top?.answers(event);
  }
  if (!isAnswered) return;
  event.stopPropagation();
  // One of the browser's own lies over all others, and closes by itself.
  if (isBrowsersOwn && !event.repeat) return;
  event.preventDefault();
  if (!event.repeat) top?.close(event);
};

export type LayerHandle = {
  isTopmost: () => boolean;
  /** As Escape does, unless that would be this layer. */
  closeNextAbove: () => void;
};

type EscapeLayerProps = {
  ref?: Ref<LayerHandle>;
  /** Without it, the key goes on to what has the focus and to whoever listens. */
  onEscape?: (event: KeyboardEvent) => void;
  /** Answers the key by itself while it has the focus. */
  field?: RefObject<HTMLElement | null>;
};

/**
 * Draws nothing. Stands in whatever opens over something else, for as long as that is open; of all
 * such layers Escape closes the topmost alone, wherever the focus is.
 */
export const EscapeLayer = ({ ref, onEscape, field }: EscapeLayerProps) => {
  // While drawing, since a layer that opens together with what it holds lies below it.
  const [order] = useState(() => ++lastOrder);
  const close = useCallbackRef(onEscape);
  const answers = useCallbackRef(
    ({ target }: KeyboardEvent) => !!onEscape && target !== field?.current,
  );
  useOpeners();
  useImperativeHandle(ref, () => {
    const isTopmost = () => layers.at(-1)?.order === order;
    const closeNextAbove = () => {
      if (!isTopmost()) layers.at(-1)?.close(new KeyboardEvent('keydown', { key: 'Escape' }));
    };
    return { isTopmost, closeNextAbove };
  }, [order]);

  useLayoutEffect(() => {
    const layer = { order, answers, close };
    layers.push(layer);
    layers.sort((one, other) => one.order - other.order);
    // Before anybody else. It stays, since the key may be held down longer than there are layers.
    window.addEventListener('keydown', closeTopmost, true);
    return () => {
      layers.splice(layers.indexOf(layer), 1);
    };
  }, [order, answers, close]);

  return null;
};
