import { type KeyboardEvent, type ReactNode, useEffect, useRef } from 'react';
import { useFocusTrap } from '@/common/lib/hooks/useFocusTrap';
import { t } from '@/libs/i18n/t';
import IconCloseLarge from '@/ui/deprecated/Kestova/Icons/Icon/IconCloseLarge';
import { useFocusReturn } from '@/ui/helpers/useFocusReturn';
import { useIsAfterFirstPicture } from '../hooks/useIsAfterFirstPicture';
import { colors } from '../theme';
import { backdrop, body, closeControl, closeHolder, content, holder, panel } from './baseModal.css';

interface BaseModalProps {
  open: boolean;
  /** Names the sheet to who can't see it. */
  label: string;
  onClickClose: () => void;
  children: ReactNode;
}

/** A sheet that slides up over the window. What it holds stays mounted while it is closed. */
export const BaseModal = ({ open, label, onClickClose, children }: BaseModalProps) => {
  const panelRef = useRef<HTMLDivElement>(null);
  const closeRef = useRef<HTMLButtonElement>(null);
  useFocusTrap(panelRef, 'a, button, input', open);
  useFocusReturn(open);
  const hasContent = useIsAfterFirstPicture() || open;

  useEffect(() => {
    if (!open) return;
    if (panelRef.current) panelRef.current.scrollTop = 0;
    closeRef.current?.focus({ preventScroll: true });
  }, [open]);

  const closeByKey = (event: KeyboardEvent) => {
    if (event.key === 'Escape') onClickClose();
  };

  return (
    <div className={holder}>
      <div className={backdrop({ isOpen: open })} />
      <div
        ref={panelRef}
        role="dialog"
        aria-label={label}
        aria-modal
        inert={!open}
        className={panel({ isOpen: open })}
        onKeyDown={closeByKey}
      >
        <div className={content}>
          <div className={closeHolder}>
            <button
              ref={closeRef}
              type="button"
              aria-label={t('yz7wBu', 'Close')}
              className={closeControl}
              onClick={onClickClose}
            >
              <IconCloseLarge color={colors.surface1000} />
            </button>
          </div>
          {/* A click beside the controls leaves the focus in the sheet, where Escape is heard. */}
          <div tabIndex={-1} className={body}>
            {hasContent && children}
          </div>
        </div>
      </div>
    </div>
  );
};
