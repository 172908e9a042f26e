/*
 * Draws the avatar in its sizes for each thing it can fall back on: photo, initials, neither, and
 * the placeholder. Status, the disabled look and a broken image come on top of that.
 */
import { AVATAR_SIZES, AvatarImage, type AvatarSize } from '@/common/components/Avatar/AvatarImage';
import type { Entry } from '../Entry';
import { FACES } from '../faces';

const PHOTO = { name: FACES[0].name, imageUrl: FACES[0].avatar };
/**
 * Taken from the component's own table, so a size added there shows up here too. The cast is
 * needed because Object.keys returns plain strings.
 */
const SIZES = Object.keys(AVATAR_SIZES) as AvatarSize[];
/**
 * What a caller leaves out stays undefined, which is how the states without a name or photo come
 * about.
 */
const drawSizes = (props: { name?: string; imageUrl?: string; isNewPlaceholderType?: boolean }) =>
  SIZES.map((size) => <AvatarImage key={size} size={size} {...props} />);

export default {
  title: 'Avatar',
  group: 'Shared widgets',
  isAlwaysLight: true,
  states: {
    photo: drawSizes(PHOTO),
    initials: drawSizes({ name: 'Bea Álvarez' }),
    'neither photo nor name': drawSizes({}),
    placeholder: drawSizes({ isNewPlaceholderType: true }),
    'status, with words under the pointer': SIZES.map((size) => (
      <AvatarImage
        key={size}
        size={size}
        name="Dana Fox"
        statusColor="f5a623"
        statusText="On leave"
      />
    )),
    disabled: [
      <AvatarImage key="photo" disabled size="md" {...PHOTO} />,
      <AvatarImage key="initials" disabled size="md" name="Bob Ray" />,
      <AvatarImage key="neither" disabled size="md" />,
      <AvatarImage key="placeholder" disabled size="md" isNewPlaceholderType />,
    ],
    'photo that can’t be loaded': (
      <AvatarImage size="md" name="Eli Ng" imageUrl="data:image/png,broken" />
    ),
  },
} satisfies Entry;
