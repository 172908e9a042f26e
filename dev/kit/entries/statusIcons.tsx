/*
 * Shows the draft, tentative and confirmed icons of a project's status, one to a state and without
 * any props.
 */
import {
  IconStatusConfirmed,
  IconStatusDraft,
  IconStatusTentative,
} from '@/ui/components/StatusIcons/StatusIcons';
import type { Entry } from '../Entry';

export default {
  title: 'Project status icons',
  group: 'Icons',
  isAlwaysLight: true,
  states: {
    draft: <IconStatusDraft />,
    tentative: <IconStatusTentative />,
    confirmed: <IconStatusConfirmed />,
  },
} satisfies Entry;
