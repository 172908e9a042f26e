import type { RenderElementProps } from 'slate-react';
import { Link } from './Link';
import { Mention } from './Mention';

export const Element = (props: RenderElementProps) => {
  const { attributes, children, element } = props;
  if (element.type === 'link') {
    return (
      <Link attributes={attributes} element={element}>
        {children}
      </Link>
    );
  }
  if (element.type === 'mention') return <Mention {...props} />;
  return <p {...attributes}>{children}</p>;
};
