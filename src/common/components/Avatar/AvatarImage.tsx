/*
 * Draws a round avatar in one of two forms: a fixed placeholder, or a picture that `AvatarPicture`
 * makes from the name, initials and image address. A status colour adds a small mark to the
 * picture, and a status text wraps either form in a tooltip. Sizes and the styled circle are
 * passed on from here, which lets the neighbouring components take them from one module.
 */
import type { CSSProperties } from 'react';
import { t } from '@/libs/i18n/t';
import { AvatarPicture } from '@/ui/deprecated/Avatar/AvatarPicture';
import type { AvatarSize } from '@/ui/deprecated/Avatar/avatarSizes';
import { StyledAvatar } from '@/ui/deprecated/Avatar/StyledAvatar';
import { TextTooltip } from '@/ui/deprecated/Tooltip/TextTooltip';
import { StatusIcon } from '../StatusIcon';
import { statusColorMark, statusMark } from './avatarImage.css';
import { PlaceholderAvatar } from './PlaceholderAvatar';

export {
  AVATAR_SIZES,
  type AvatarSize,
  getAvatarSizeStyles,
} from '@/ui/deprecated/Avatar/avatarSizes';
export { StyledAvatar };

export type AvatarImageProps = {
  name?: string | null;
  /** Stand in the place of the name's. */
  overrideInitials?: string;
  imageUrl?: string | null;
  size?: AvatarSize;
  className?: string;
  style?: CSSProperties;
  /** Shows the name while the pointer rests on the avatar. */
  tooltip?: boolean;
  statusText?: string;
  /**
   * Colours the mark in the corner; a placeholder doesn't show it.
   */
  statusColor?: string;
  disabled?: boolean;
  isNewPlaceholderType?: boolean;
};

/**
 * The 8px icon is the light ground and stays in the layout; the 6px one lies over it in the given
 * colour.
 */
const StatusMark = ({ color }: { color: string }) => (
  <span className={statusMark}>
    <StatusIcon size={8} color="#f7f7f7" />
    <StatusIcon size={6} color={color} className={statusColorMark} />
  </span>
);

/** The round picture of a person or an account. */
export const AvatarImage = ({
  size = 'xs',
  style,
  tooltip,
  statusText,
  statusColor,
  disabled,
  isNewPlaceholderType = false,
  ...picture
}: AvatarImageProps) => {
  // A placeholder has its own title and uses neither name nor image. For a picture the title is
  // the name if `tooltip` is set, and otherwise an empty string.
  const avatar = isNewPlaceholderType ? (
    <StyledAvatar
      style={style}
      title={t('hx1ePY', 'Placeholder')}
      $size={size}
      $disabled={disabled}
    >
      <PlaceholderAvatar />
    </StyledAvatar>
  ) : (
    <AvatarPicture
      {...picture}
      size={size}
      style={style}
      disabled={disabled}
      title={(tooltip && picture.name) || ''}
    >
      {statusColor && <StatusMark color={statusColor} />}
    </AvatarPicture>
  );

  if (!statusText) return avatar;
  return (
    <TextTooltip className="hint" content={statusText} placement="bottom" distance={10}>
      {avatar}
    </TextTooltip>
  );
};

export default AvatarImage;
