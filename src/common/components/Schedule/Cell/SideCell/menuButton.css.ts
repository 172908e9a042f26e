import { style } from '@vanilla-extract/css';
import { NARROW_WINDOW } from '../../styles/layout';
import { shownOnHover } from './card.css';

export const menuButton = style({
  ...shownOnHover,
  // Above the mark of a draft, which a long name reaches.
  position: 'relative',
  zIndex: 1,
  display: 'flex',
  flexShrink: 0,
  alignItems: 'center',
  justifyContent: 'center',
  width: 24,
  height: 24,
  // It makes no line higher.
  margin: '-4px 0',
  padding: 0,
  border: 0,
  borderRadius: 5,
  background: 'white',
  cursor: 'pointer',
  '@media': { [NARROW_WINDOW]: { position: 'absolute', right: 0 } },
  ':hover': { background: '#F3F2F5' },
});
