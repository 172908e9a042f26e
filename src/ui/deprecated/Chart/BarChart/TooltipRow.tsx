/*
 * Lays out one line of a tooltip, with an optional colour square and label on the left and hours
 * and share on the right.
 */
import { cutDecimalValues } from '@/libs/utils/numbers';
import { joinClasses } from '@/ui/helpers/joinClasses';
import {
  description,
  keySquare,
  overtimeValue,
  percentValue,
  rawValue,
  row,
} from './barTooltip.css';

type TooltipRowProps = {
  /** The colour before the label, by its class name. */
  swatch?: string;
  label: string;
  hours: number;
  /**
   * Ready-made text such as "13%"; without it the cell stays empty but keeps its width, so the
   * hours stay aligned.
   */
  share?: string;
  isOvertime?: boolean;
};

export const TooltipRow = ({ swatch, label, hours, share, isOvertime }: TooltipRowProps) => (
  <div className={row}>
    <div className={description}>
      {swatch && <span className={joinClasses(keySquare, swatch)} />}
      {label}
    </div>
    <div className={rawValue}>{cutDecimalValues(hours)}</div>
    <div className={isOvertime ? overtimeValue : percentValue}>{share}</div>
  </div>
);
