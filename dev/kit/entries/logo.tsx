import { TavroLogo } from '@/libs/theme/TavroLogo';
import type { Entry } from '../Entry';

export default {
  title: 'Logo',
  group: 'Brand',
  isAlwaysLight: true,
  states: { 'with its name': <TavroLogo /> },
} satisfies Entry;
