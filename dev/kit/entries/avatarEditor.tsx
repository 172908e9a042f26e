/*
 * Shows the avatar that lets its photo be changed, with and without one and with a save that
 * fails, and the crop editor alone with a round and with a turned window.
 */
import { Avatar } from '@/common/components/Avatar';
import { AvatarCropEditor } from '@/common/components/Avatar/AvatarCropEditor';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar';
import type { Entry } from '../Entry';
import { FACES } from '../faces';

const [{ name, avatar }] = FACES;
/**
 * Makes a new rejected promise at each call. A single one made at load would be reported as
 * unhandled before anyone saves.
 */
const refuse = () => Promise.reject(new Error('refused'));

export default {
  title: 'Avatar with photo editing',
  group: 'Shared widgets',
  isAlwaysLight: true,
  states: {
    'with a photo': <Avatar name={name} imageUrl={avatar} />,
    'without one': <Avatar name="Bea Álvarez" />,
    'whose owner can’t save it': (
      <SnackbarProvider>
        <Avatar name="Eli Ng" onChange={refuse} />
      </SnackbarProvider>
    ),
    'crop editor': [
      <AvatarCropEditor
        key="round"
        image={avatar}
        borderRadius={100}
        border={[96, 7]}
        color={[0, 0, 0, 0.7]}
      />,
      <AvatarCropEditor
        key="turned"
        image={avatar}
        width={120}
        height={80}
        scale={1.5}
        rotate={90}
        borderRadius={12}
      />,
    ],
  },
} satisfies Entry;
