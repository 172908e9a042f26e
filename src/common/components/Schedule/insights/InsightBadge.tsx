/*
 * Draws a figure with its optional unit as a button, styled by its state. Without a handler the
 * button is disabled and keeps the default cursor. While it loads, the spinner lies over the
 * figure, which is hidden but keeps its place. The remaining props are spread last, so a className
 * or disabled among them replaces the one worked out here.
 */
import type { ComponentPropsWithRef } from 'react';
import Spinner from '@/ui/deprecated/Loader';
import { joinClasses } from '@/ui/helpers/joinClasses';
import {
  body,
  bodyLoading,
  clickable,
  notClickable,
  spinner,
  unit as unitClass,
  variants,
} from './insightBadge.css';

export type InsightBadgeState = keyof typeof variants;

type InsightBadgeProps = Omit<ComponentPropsWithRef<'button'>, 'value'> & {
  state: InsightBadgeState;
  value: string;
  unit?: string;
  isLoading?: boolean;
};

/** A figure that can be pressed when there is something to do about it. */
export const InsightBadge = ({
  state,
  value,
  unit,
  isLoading = false,
  onClick,
  ...rest
}: InsightBadgeProps) => (
  <button
    type="button"
    className={joinClasses(variants[state], onClick ? clickable : notClickable)}
    disabled={!onClick}
    onClick={onClick}
    {...rest}
  >
    {isLoading && <Spinner width={16} height={16} className={spinner} />}
    <span className={joinClasses(body, isLoading && bodyLoading)}>
      {value}
      {unit && <span className={unitClass}>{unit}</span>}
    </span>
  </button>
);
