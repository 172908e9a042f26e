/*
 * Draws people as a row of overlapping avatars, with a tile that counts those beyond `max`. The
 * overlap comes from the layout: a container is only as wide as the part left uncovered, while the
 * avatar inside keeps its full width and runs on under its neighbour. Members are drawn either as
 * given or through `PersonAvatar`, which looks them up in the store.
 */
import type { MouseEventHandler, Ref } from 'react';
import { map } from '@/common/lib/math';
import { isNewPlaceholderType } from '@/common/lib/people/isNewPlaceholderType';
import type { Person } from '@/libs/types/person';
import { AVATAR_SIZES, AvatarImage, type AvatarSize } from '../Avatar/AvatarImage';
import PersonAvatar from './PersonAvatar';
import { StyledAvatarGroup, StyledContainer, StyledHit, StyledMore } from './styles';

/** The share of its width that the last possible avatar keeps uncovered. */
const LEAST_SHARE = 0.4;

type GroupMember = Partial<Pick<Person, 'people_type_id' | 'new_role_placeholder'>> & {
  personId?: number;
  accountId?: number;
  name?: string;
  /** The photo's address, for plain pictures. */
  avatar?: string | null;
  /**
   * Turns the avatar into a real button, labelled with the member's name.
   */
  onClick?: MouseEventHandler;
};

type AvatarGroupProps = {
  people?: readonly GroupMember[];
  size?: AvatarSize;
  /** The most that are drawn; a tile counts the others. */
  max?: number;
  /** The share of its width that the first avatar keeps uncovered. */
  stackPercent?: number;
  /** Draws the members as given, without looking them up in the store. */
  avatarImage?: boolean;
  className?: string;
  ref?: Ref<HTMLSpanElement>;
};

const AvatarGroup = ({
  people = [],
  size = 'xs',
  max = 999,
  stackPercent = 0.7,
  avatarImage = false,
  className,
  ref,
}: AvatarGroupProps) => {
  const { width } = AVATAR_SIZES[size];
  const box = { width, height: width };
  // Zero or negative when everybody fits, and then no tile is drawn.
  const more = people.length - max;

  return (
    <StyledAvatarGroup ref={ref} className={className}>
      {people.slice(0, max).map((member, index) => {
        const { personId, accountId, name, avatar, onClick } = member;
        // Judged against all the people, not just the drawn ones: with five people and a `max` of
        // 4, the fourth is still partly covered, by the tile.
        const isLast = index === people.length - 1;
        // The share falls from `stackPercent` at the first place to `LEAST_SHARE` at place `max -
        // 1`. It depends on `max`, not on how many people there are, so under the default of 999
        // the first few avatars all keep close to 0.7.
        const side = isLast ? width : width * map(index, 0, max - 1, stackPercent, LEAST_SHARE);
        return (
          <StyledContainer
            key={personId || accountId || `${name}_${index}`}
            style={{ width: side, height: side }}
          >
            <StyledHit
              {...(onClick && { as: 'button', type: 'button', 'aria-label': name })}
              data-index={index}
              style={box}
              onClick={onClick}
              $size={size}
              $lifts={people.length > 1}
              $uncovered={isLast ? undefined : side}
            >
              {avatarImage ? (
                <AvatarImage
                  name={name}
                  size={size}
                  imageUrl={avatar}
                  isNewPlaceholderType={isNewPlaceholderType({ person: member })}
                />
              ) : (
                <PersonAvatar {...member} size={size} readOnly />
              )}
            </StyledHit>
          </StyledContainer>
        );
      })}
      {more > 0 && <StyledMore style={box}>+{more}</StyledMore>}
    </StyledAvatarGroup>
  );
};

export default AvatarGroup;
