/*
 * Chooses between a photo, initials and a silhouette, and shows the photo only once it has its
 * `loaded` class. Initials are drawn along with a photo too, so they fill the circle while it
 * loads and come back if it fails. The ref and the two event handlers change that class on the
 * element itself.
 */
import type { ComponentPropsWithRef, SyntheticEvent } from 'react';
import { DEFAULT_AVATAR_URL } from '@/libs/constants/avatar';
import { getInitials } from '@/libs/utils/strings';
import DefaultAvatar from './avatar-default';
import { AVATAR_SIZES, type AvatarSize } from './avatarSizes';
import { StyledAvatar } from './StyledAvatar';

type AvatarPictureProps = ComponentPropsWithRef<'span'> & {
  name?: string | null;
  /** Stand in the place of the name's. */
  overrideInitials?: string;
  imageUrl?: string | null;
  size?: AvatarSize;
  disabled?: boolean;
};

// The class is set past React: a loaded photo fades in without another drawing.
const showPhoto = (photo: HTMLImageElement) => photo.classList.add('loaded');
const handleLoad = (event: SyntheticEvent<HTMLImageElement>) => showPhoto(event.currentTarget);
const handleError = (event: SyntheticEvent<HTMLImageElement>) =>
  event.currentTarget.classList.remove('loaded');
/**
 * A photo from the cache can be complete before React listens for its load event; without this
 * check it might stay transparent.
 */
const showCachedPhoto = (photo: HTMLImageElement | null) => {
  if (photo?.complete) showPhoto(photo);
};

/** The photo, else initials, else a silhouette; children lie over it. */
export const AvatarPicture = ({
  name,
  overrideInitials,
  imageUrl,
  size = 'xs',
  disabled,
  children,
  ...attributes
}: AvatarPictureProps) => {
  const initials = overrideInitials || getInitials(name);
  // The stock picture's address counts as no photo, so initials or the silhouette take its place.
  const photo = imageUrl === DEFAULT_AVATAR_URL ? undefined : imageUrl;

  return (
    <StyledAvatar {...attributes} $size={size} $disabled={disabled}>
      {photo && (
        <img
          ref={showCachedPhoto}
          loading="lazy"
          alt=""
          src={photo}
          onLoad={handleLoad}
          onError={handleError}
        />
      )}
      {photo || initials ? (
        <span className="initials">{initials}</span>
      ) : (
        <DefaultAvatar size={(AVATAR_SIZES[size] ?? AVATAR_SIZES.sm).width} />
      )}
      {children}
    </StyledAvatar>
  );
};
