export interface InputWrapperProps {
  $underline?: boolean;
  $medium?: boolean;
  $large?: boolean;
  $xlarge?: boolean;
  $disabled?: boolean;
  $hasLeadingIcon?: boolean;
  /** The pointer changes nothing. */
  noPointerEvents?: boolean;
  /** In pixels; medium and large boxes only. */
  minHeight?: number;
  hasError?: boolean;
  isFocused?: boolean;
  readOnly?: boolean;
  noBorder?: boolean;
  noBackground?: boolean;
  alignLeft?: boolean;
  /** The input is as wide as it says itself, and doesn't grow. */
  autoSize?: boolean;
  suffixPositionAuto?: boolean;
  hideArrows?: boolean;
  isStaticPlaceholder?: boolean;
  color?: string;
  /** Works like a button: keys and presses, but no text to select. */
  acceptsKeystroke?: boolean;
  ellipsis?: boolean;
  noPadding?: boolean;
}

const OWN_PROPS = new Set<string>([
  'noPointerEvents',
  'minHeight',
  'hasError',
  'isFocused',
  'readOnly',
  'noBorder',
  'noBackground',
  'alignLeft',
  'autoSize',
  'suffixPositionAuto',
  'hideArrows',
  'isStaticPlaceholder',
  'color',
  'acceptsKeystroke',
  'ellipsis',
  'noPadding',
] satisfies (keyof InputWrapperProps)[]);

/** The page's elements don't know these. */
export const isOwnProp = (name: string) => OWN_PROPS.has(name);
