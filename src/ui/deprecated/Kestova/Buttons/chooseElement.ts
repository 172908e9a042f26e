import type { AnchorHTMLAttributes, ButtonHTMLAttributes } from 'react';
import { Link, type LinkProps } from 'react-router';

/** Attributes of a button, an anchor or a link of the router. */
export type LinkOrButtonAttributes = ButtonHTMLAttributes<HTMLElement> &
  Omit<AnchorHTMLAttributes<HTMLElement>, 'type'> &
  Partial<Pick<LinkProps, 'to' | 'replace' | 'state'>>;

export const chooseElement = ({ to, href }: Pick<LinkOrButtonAttributes, 'to' | 'href'>) => {
  if (to !== undefined) return Link;
  return href === undefined ? 'button' : 'a';
};
