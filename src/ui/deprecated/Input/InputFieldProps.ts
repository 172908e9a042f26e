import type {
  ChangeEventHandler,
  ClipboardEventHandler,
  CSSProperties,
  FocusEvent,
  KeyboardEventHandler,
  ReactNode,
  Ref,
  WheelEventHandler,
} from 'react';

export interface InputFieldProps {
  value?: string | number;
  defaultValue?: string;
  /** Stands above the box; a press on it leads into the input. */
  label?: ReactNode;
  inputId?: string;
  placeholder?: string;
  appearance?: 'default' | 'underline';
  size?: 'medium' | 'large' | 'xlarge';
  /** In pixels, for medium and large fields. */
  minHeight?: number;
  /** In pixels, of the whole field. */
  maxWidth?: number;
  type?: string;
  prefix?: ReactNode;
  suffix?: ReactNode;
  icon?: ReactNode;
  iconPosition?: 'leading' | 'trailing';
  onClickIcon?: (input: HTMLInputElement | null) => void;
  errors?: readonly string[];
  /** No alert icon in the box. */
  skipErrorsIcon?: boolean;
  /** An icon before each message. */
  inlineErrorIcon?: boolean;
  secondaryText?: ReactNode;
  /** The input is as wide as its text, with a pencil after it. */
  autoSize?: boolean;
  /** The suffix follows the text. */
  suffixPositionAuto?: boolean;
  color?: string;
  isStaticPlaceholder?: boolean;
  disabled?: boolean;
  readOnly?: boolean;
  noBorder?: boolean;
  noBackground?: boolean;
  /** The pointer changes nothing. */
  noPointerEvents?: boolean;
  alignLeft?: boolean;
  /** No arrows in a number field. */
  hideArrows?: boolean;
  selectTextOnFocus?: boolean;
  autoFocus?: boolean;
  name?: string;
  required?: boolean;
  min?: number | string;
  max?: number | string;
  step?: number | string;
  maxLength?: number;
  className?: string;
  style?: CSSProperties;
  labelClassName?: string;
  inputClassName?: string;
  inputStyle?: CSSProperties;
  dataName?: string;
  ariaLabel?: string;
  inputRef?: Ref<HTMLInputElement>;
  onChange?: ChangeEventHandler<HTMLInputElement>;
  onKeyDown?: KeyboardEventHandler<HTMLInputElement>;
  onKeyPress?: KeyboardEventHandler<HTMLInputElement>;
  onPaste?: ClipboardEventHandler<HTMLInputElement>;
  onWheel?: WheelEventHandler<HTMLInputElement>;
  onFocus?: () => void;
  onBlur?: (event: FocusEvent<HTMLInputElement>) => void;
}
