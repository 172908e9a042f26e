/*
 * A small button that hands its owner a ref to the chevron, to which the menu can be anchored. It
 * handles both mousedown and click, because PersonHead starts a drag on the first and ProjectCard
 * opens the project on the second.
 */
import { type MouseEvent, type RefObject, useRef } from 'react';
import { t } from '@/libs/i18n/t';
import { prevent } from '@/libs/web/events';
import DownSmall from '@/ui/deprecated/Icons/iconChevronDownSmall';
import { menuButton } from './menuButton.css';

type MenuButtonProps = { onOpen: (anchor: RefObject<SVGSVGElement | null>) => void };

/** Comes into sight with the pointer over its card, which hears nothing of its presses. */
export const MenuButton = ({ onOpen }: MenuButtonProps) => {
  const chevron = useRef<SVGSVGElement>(null);
  const open = (event: MouseEvent) => {
    prevent(event);
    onOpen(chevron);
  };
  return (
    <button
      type="button"
      className={menuButton}
      aria-label={t('zucql+', 'Menu')}
      aria-haspopup="menu"
      onMouseDown={prevent}
      onClick={open}
    >
      <DownSmall ref={chevron} />
    </button>
  );
};
