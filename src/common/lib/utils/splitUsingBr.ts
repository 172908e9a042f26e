import { createElement, type ReactNode } from 'react';

/** The text's lines, with a line-break element between each two. */
export const splitUsingBr = (text: string): ReactNode[] =>
  text
    .split('\n')
    .flatMap((line, index) =>
      index === 0 ? [line] : [createElement('br', { key: index - 1 }), line],
    );
