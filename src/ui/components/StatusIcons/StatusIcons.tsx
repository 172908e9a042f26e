/*
 * Pairs each project icon with the class that sets the icon colour variable for its status, so
 * that callers pass neither a class nor a colour.
 */
import { IconProjectConfirmed } from '@/ui/icons/essentials/IconProjectConfirmed';
import { IconProjectDraft } from '@/ui/icons/essentials/IconProjectDraft';
import { IconProjectTentative } from '@/ui/icons/essentials/IconProjectTentative';
import { iconProjectConfirmed, iconProjectDraft, iconProjectTentative } from './statusIcons.css';

export const IconStatusDraft = () => <IconProjectDraft className={iconProjectDraft} />;
export const IconStatusTentative = () => <IconProjectTentative className={iconProjectTentative} />;
export const IconStatusConfirmed = () => <IconProjectConfirmed className={iconProjectConfirmed} />;
