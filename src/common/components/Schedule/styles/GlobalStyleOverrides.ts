import { createGlobalStyle } from 'styled-components';
import { isSafari } from '@/libs/web/detect';

/** Safari would select texts while the pointer drags an item. */
export const GlobalStyleOverrides = createGlobalStyle`
  ${isSafari && 'body { -webkit-user-select: none; user-select: none; }'}
`;
