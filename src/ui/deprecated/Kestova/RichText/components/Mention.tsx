import { Node } from 'slate';
import { type RenderElementProps, useFocused, useSelected } from 'slate-react';
import { StyledMention } from './styles';

export const Mention = ({ attributes, children, element }: RenderElementProps) => {
  const isSelected = useSelected();
  const isFocused = useFocused();
  return (
    <StyledMention
      {...attributes}
      $isLit={isSelected && isFocused}
      data-selected={isSelected}
      data-focused={isFocused}
    >
      {Node.string(element)}
      {children}
    </StyledMention>
  );
};
