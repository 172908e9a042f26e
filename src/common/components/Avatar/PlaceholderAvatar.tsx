import { IconPlaceholder } from '@/ui/icons/essentials/IconPlaceholder';
import { placeholderAvatar, svg } from './placeholderAvatar.css';

/** The face of a placeholder: a role that nobody fills yet. */
export const PlaceholderAvatar = () => (
  <span className={placeholderAvatar}>
    <IconPlaceholder className={svg} noScalingStroke aria-hidden />
  </span>
);
