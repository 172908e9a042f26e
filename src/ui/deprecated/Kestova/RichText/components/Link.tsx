import type { MouseEvent } from 'react';
import type { RenderElementProps } from 'slate-react';
import { isWebAddress } from '@/libs/notes/isWebAddress';
import type { NotesLink } from '@/libs/notes/notesDocument';
import { StyledLink } from './styles';

type LinkProps = Pick<RenderElementProps, 'attributes' | 'children'> & { element: NotesLink };

/** Opens its address in a new window; an address that isn't of the web is mere text. */
export const Link = ({ attributes, children, element: { href } }: LinkProps) => {
  if (!isWebAddress(href)) return <StyledLink {...attributes}>{children}</StyledLink>;

  const open = () => {
    const opened = window.open(href, '_blank');
    // The other page gets no hold on this one.
    if (opened) opened.opener = null;
  };

  const handleMouseDown = ({ button }: MouseEvent) => {
    if (button === 0) open();
  };
  const handleClick = (event: MouseEvent) => {
    // The press has opened it already, and the page itself never goes there.
    event.preventDefault();
    const isFromKeyboard = event.detail === 0;
    if (isFromKeyboard) open();
  };

  return (
    <StyledLink {...attributes} href={href} onMouseDown={handleMouseDown} onClick={handleClick}>
      {children}
    </StyledLink>
  );
};
