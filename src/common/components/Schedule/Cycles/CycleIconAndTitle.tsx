import { CycleVariant } from './CycleConfig';
import { ActiveCycleIcon, CompletedCycleIcon, UpcomingCycleIcon } from './CycleIcons';
import { titleIcon, titleName, titles } from './cycles.css';

export const getCycleTitleIconAndActiveState = (variant: CycleVariant) => {
  if (variant === CycleVariant.Current) return { Icon: ActiveCycleIcon, isActive: true };
  const Icon = variant === CycleVariant.Upcoming ? UpcomingCycleIcon : CompletedCycleIcon;
  return { Icon, isActive: false };
};

type Props = { name: string; showTitle?: boolean; variant: CycleVariant };

export const CycleIconAndTitle = ({ name, showTitle = true, variant }: Props) => {
  const { Icon, isActive } = getCycleTitleIconAndActiveState(variant);
  return (
    <div className={titles[isActive ? 'active' : 'inactive']}>
      <Icon className={titleIcon} />
      {showTitle && <span className={titleName}>{name}</span>}
    </div>
  );
};
