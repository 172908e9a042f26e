/*
 * A small button that holds nothing but a chevron, used beside a project's date to scroll to it.
 * The direction picks the icon and nothing else; the label is the name by which assistive tools
 * and tests find the button.
 */
import { Button } from '@/ui/components/Button/Button';
import IconChevronLeft from '@/ui/deprecated/Kestova/Icons/Icon/IconChevronLeft';
import IconChevronRight from '@/ui/deprecated/Kestova/Icons/Icon/IconChevronRight';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { arrow } from './projectRowDates.css';

type ArrowProps = {
  className?: string;
  direction?: 'left' | 'right';
  /** What a press does. */
  label: string;
  onClick: () => void;
};

export const Arrow = ({ className, direction = 'left', label, onClick }: ArrowProps) => (
  <Button
    className={joinClasses(arrow, className)}
    size="xxsmall"
    appearance="ghost-mirl"
    iconEnd={direction === 'right' ? IconChevronRight : IconChevronLeft}
    iconOnlyLabel={label}
    onClick={onClick}
  />
);
