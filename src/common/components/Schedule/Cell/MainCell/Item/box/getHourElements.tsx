import type { ReactElement } from 'react';
import type { TimeFormat } from '@/libs/constants/time';
import { t } from '@/libs/i18n/t';
import { IconActiveTimer } from '@/ui/deprecated/Kestova/Icons/Icon/IconActiveTimer';
import IconLogged from '@/ui/deprecated/Kestova/Icons/Icon/IconLogged';
import { hourElement } from '../entityItem.css';
import type { BoxItem } from './BoxItem';
import { formatHours } from './formatHours';

const ICON_SIZE = 15;

const getLoggedHours = (item: BoxItem, color?: string, displayFormat?: TimeFormat) => {
  if (item.hasActiveTimer) {
    return (
      <>
        <IconActiveTimer color={color} size={ICON_SIZE} /> {t('34iUbX', 'Timer running...')}
      </>
    );
  }
  return (
    <>
      {!item.isTaskReference && <IconLogged color={color} size={ICON_SIZE} />}{' '}
      {formatHours(item.entity, false, displayFormat)}
    </>
  );
};

/** Logged hours are shown as the user wants, scheduled ones always as decimal hours. */
export const getHourElements = (
  item: BoxItem,
  color?: string,
  isFullDay?: boolean,
  displayFormat?: TimeFormat,
): ReactElement | null => {
  const isLogged = item.type === 'loggedTime';
  if (isFullDay && !isLogged) return null;
  return (
    <div className={hourElement}>
      {isLogged ? getLoggedHours(item, color, displayFormat) : formatHours(item.entity)}
    </div>
  );
};
