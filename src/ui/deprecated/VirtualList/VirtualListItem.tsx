import type { CSSProperties, MouseEvent, ReactNode } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { AvatarPicture } from '../Avatar/AvatarPicture';
import { StyledItem, StyledLabel } from './styles';

/** What a row reads of its item; the label stands in the field that the list names. */
type ItemFields = { name?: string; avatar_file?: string | null; icon?: ReactNode };

type VirtualListItemProps<Item> = {
  style: CSSProperties;
  index: number;
  item: Item;
  selected: boolean;
  highlighted: boolean;
  height?: number;
  withAvatar?: boolean;
  field?: string;
  onHover?: (item: Item, index: number) => void;
  onLeave?: (item: Item, index: number) => void;
  onClick?: (item: Item, index: number, event: MouseEvent) => void;
};

export const VirtualListItem = <Item extends object>({
  style,
  index,
  item,
  selected,
  highlighted,
  height = 40,
  withAvatar = false,
  field = 'name',
  onHover,
  onLeave,
  onClick,
}: VirtualListItemProps<Item>) => {
  const { name = '', avatar_file, icon }: ItemFields = item;
  const label: unknown = Reflect.get(item, field);

  return (
    <div style={style}>
      <StyledItem
        role="option"
        aria-selected={highlighted}
        $height={height}
        className={joinClasses(
          selected && 'selected',
          highlighted && 'highlighted',
          onClick && 'pressable',
        )}
        onMouseEnter={() => onHover?.(item, index)}
        onMouseLeave={() => onLeave?.(item, index)}
        onMouseDown={(event) => onClick?.(item, index, event)}
      >
        {withAvatar && <AvatarPicture aria-hidden name={name} imageUrl={avatar_file} />}
        {icon}
        <StyledLabel>{typeof label === 'string' ? label : ''}</StyledLabel>
      </StyledItem>
    </div>
  );
};
