import type { AnchorHTMLAttributes, ButtonHTMLAttributes, RefCallback } from 'react';

export type ButtonOrLinkAttributes = ButtonHTMLAttributes<HTMLElement> &
  Omit<AnchorHTMLAttributes<HTMLElement>, 'type'>;

type Props = ButtonOrLinkAttributes & { ref?: RefCallback<HTMLElement> };

export const ButtonOrLink = (props: Props) =>
  props.href === undefined ? <button {...props} /> : <a {...props} />;
