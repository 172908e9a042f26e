/*
 * Draws the arrow button that tells whether something is open. It keeps no state: the caller
 * passes it in and handles the press.
 */
import type { MouseEvent } from 'react';
import DownSmall from '../Icons/iconChevronDownSmall';
import { colors } from '../Theme/colors';
import { ChevronButton } from './styles';

type ChevronProps = {
  label: string;
  isOpen: boolean;
  canOpen: boolean;
  /** Else the press goes on to the line that it stands in. */
  onClick?: (event: MouseEvent) => void;
};

/**
 * What can't open has no aria-expanded at all, rather than a false one.
 */
export const Chevron = ({ label, isOpen, canOpen, onClick }: ChevronProps) => (
  <ChevronButton
    type="button"
    aria-label={label}
    aria-expanded={canOpen ? isOpen : undefined}
    disabled={!canOpen}
    onClick={onClick}
  >
    <DownSmall
      color={canOpen ? colors.blueGrey : colors.lightGrey}
      style={{ transform: isOpen ? undefined : 'rotate(-90deg)' }}
    />
  </ChevronButton>
);
