/*
 * Wraps its children in a box that the style sheet limits in width and aligns left.
 */
import type { ReactNode } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { explainerContent } from './tooltip.css';

type Props = { className?: string; children?: ReactNode };

/** Sets a longer explanation inside a tooltip. */
export const TooltipExplainerContent = ({ className, children }: Props) => (
  <div className={joinClasses(className, explainerContent)}>{children}</div>
);
