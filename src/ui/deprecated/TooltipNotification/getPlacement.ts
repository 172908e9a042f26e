/**
 * Works out where a bubble's top left corner goes: `position` sets it off from the anchor by the
 * gap on one axis, and `alignment` lines it up with the anchor on the other. Nothing is measured
 * here; the caller passes both sizes.
 */
export type Rect = { top: number; left: number; width: number; height: number };
export type Position = 'top' | 'bottom' | 'left' | 'right';
export type Alignment = 'start' | 'center' | 'end';

type PlacementOptions = {
  /** In window coordinates, as is the placement. */
  anchor: Rect;
  bubble: Pick<Rect, 'width' | 'height'>;
  position: Position;
  alignment: Alignment;
  gap: number;
};

/**
 * With start 500, length 100 and a bubble of 348, `center` gives 500 - 124 = 376 and `end` gives
 * 252: a longer bubble begins before its anchor.
 */
const getAligned = (alignment: Alignment, start: number, length: number, bubbleLength: number) =>
  ({
    start,
    center: start + (length - bubbleLength) / 2,
    end: start + length - bubbleLength,
  })[alignment] ?? 0;

/** It may reach beyond the window. */
export const getPlacement = (options: PlacementOptions) => {
  const { anchor, bubble, position, alignment, gap } = options;
  const { top, left, width, height } = anchor;
  const alignedTop = getAligned(alignment, top, height, bubble.height);
  const alignedLeft = getAligned(alignment, left, width, bubble.width);
  return (
    {
      top: { top: top - bubble.height - gap, left: alignedLeft },
      bottom: { top: top + height + gap, left: alignedLeft },
      left: { top: alignedTop, left: left - bubble.width - gap },
      right: { top: alignedTop, left: left + width + gap },
    }[position] ?? { top: 0, left: 0 }
  );
};
