/*
 * Flex boxes and gaps whose props become CSS. `Row` and `Col` extend `Flex`, adding a direction
 * and a full width, so they take its defaults. The layout props stop at the style sheet: a lookup
 * table keeps them off the DOM element.
 */
import type { CSSProperties } from 'react';
import styled from 'styled-components';

type FlexProps = {
  /** In pixels, as is `height`. */
  width?: number | string;
  height?: number | string;
  flex?: CSSProperties['flex'];
  justifyContent?: CSSProperties['justifyContent'];
  alignItems?: CSSProperties['alignItems'];
  marginBottom?: number;
  flexWrap?: CSSProperties['flexWrap'];
};

/**
 * Typed by `keyof FlexProps`, so a prop added there without an entry here fails to compile instead
 * of ending up as an attribute.
 */
const FLEX_PROPS: Record<keyof FlexProps, true> = {
  width: true,
  height: true,
  flex: true,
  justifyContent: true,
  alignItems: true,
  marginBottom: true,
  flexWrap: true,
};

/**
 * 24 and "24" both give "24px"; 0, "50%" and a missing size give "initial".
 */
const toPixels = (size?: number | string) => (Number(size) ? `${Number(size)}px` : 'initial');

export const Flex = styled.div.withConfig({
  shouldForwardProp: (name) => !(name in FLEX_PROPS),
})<FlexProps>`
  display: flex;
  flex: ${({ flex = 1 }) => flex};
  flex-wrap: ${({ flexWrap }) => flexWrap};
  align-items: ${({ alignItems = 'center' }) => alignItems};
  justify-content: ${({ justifyContent = 'flex-start' }) => justifyContent};
  width: ${({ width }) => toPixels(width)};
  height: ${({ height }) => toPixels(height)};
  margin-bottom: ${({ marginBottom = 0 }) => marginBottom}px;
`;

export const Row = styled(Flex)`
  flex-direction: row;
  width: 100%;
`;

export const Col = styled(Flex)`
  flex-direction: column;
  width: 100%;
`;

type SpacerProps = {
  /** "x" pushes what follows in a row to its far end. */
  axis?: 'x' | 'y';
  /** In pixels: the room downwards, and sideways too without `xSize`. */
  size?: number;
  xSize?: number;
  inline?: boolean;
};

/**
 * Names held back from the DOM element, as in `FLEX_PROPS`. With `size` 8 the padding is 8px above
 * and 8px at the left; `xSize` 12 alone gives 1px and 12px.
 */
const SPACER_PROPS: Record<keyof SpacerProps, true> = {
  axis: true,
  size: true,
  xSize: true,
  inline: true,
};

/** Room between its neighbours. */
export const Spacer = styled.div.withConfig({
  shouldForwardProp: (name) => !(name in SPACER_PROPS),
})<SpacerProps>`
  margin: ${({ axis }) => (axis === 'x' ? 'auto' : 0)};
  ${({ size, xSize, inline = true }) =>
    size || xSize
      ? `
        display: ${inline ? 'inline-block' : 'block'};
        padding: ${size || 1}px 0 0 ${xSize || size || 1}px;
      `
      : ''}
`;
