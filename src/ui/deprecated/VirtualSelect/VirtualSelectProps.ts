import type {
  ChangeEvent,
  CSSProperties,
  FocusEvent,
  HTMLInputTypeAttribute,
  KeyboardEvent,
  MouseEvent,
  ReactNode,
  Ref,
  RefObject,
} from 'react';
import type { SelectOption } from './SelectOption';

export type OptionGroup<Option extends SelectOption = SelectOption> = {
  name: string;
  /** Handed back by the header's "All". */
  value?: unknown;
  options: readonly Option[];
};

/** A row as `onChange` receives it: the caller's option with what the select found out. */
export type SelectRow = SelectOption & {
  /** What typed text is compared with. */
  normalizedLabel: string;
  groupName?: string;
  groupValue?: unknown;
  normalizedGroupName?: string;
  /** The row makes a new value of the typed text. */
  isCreate?: boolean;
};

/** The select itself, as its holders may use it. */
export type SelectInstance = {
  /** `inputVal` is the input's text. */
  readonly state: { readonly inputVal: string; readonly isOpen: boolean };
  readonly inputRef: RefObject<HTMLInputElement | null>;
  focusInput: () => void;
  showDropdown: () => void;
  hideDropdown: () => void;
  /** Closes as when the field is left. */
  settle: () => void;
  /** Each highlights another row and returns its index. */
  selectAboveItem: () => number;
  selectBelowItem: () => number;
  /** Tells whether there was a row to choose. */
  selectHighlightedOption: (hideIfSelected?: boolean) => boolean;
  /** How many rows are drawn. */
  getRowCount: () => number;
};

type ContentProps = {
  /** Either these or `groupedOptions`. */
  options?: readonly SelectOption[];
  groupedOptions?: readonly OptionGroup[];
  /** Never offered: options of these values, new values of these labels. */
  disallowedOptions?: readonly { value?: unknown; label?: ReactNode }[];
  value?: string | number;
  label?: ReactNode;
  placeholder?: string;
  /** Typed text that no label matches is offered as a new value. */
  creatable?: boolean;
  createPrefix?: string;
  /** The row for a new value isn't drawn, but keys still choose it. */
  hideCreateOption?: boolean;
  /** An empty `value` at creation chooses the first option. */
  nonNullable?: boolean;
  errors?: readonly string[];
  secondaryText?: ReactNode;
  /** Stands in the box before the input. */
  children?: ReactNode;
};

type BehaviourProps = {
  searchable?: boolean;
  /** False keeps the text and highlights what it matches. */
  clearInputOnDropdownOpen?: boolean;
  /** False keeps the highlight on keys such as Shift, and scrolls to it. */
  hideUnmatchedOptionsOnFilter?: boolean;
  filterUsingStartsWith?: boolean;
  autoFocus?: boolean;
  autoSelectOnFocus?: boolean;
  /** Leaving the input chooses the only row. */
  autoSelectOnBlur?: boolean;
  /** Typed text that isn't chosen when the field is left counts: as the row that it means, or as no value. */
  settlesText?: boolean;
  keepFocusAfterSelect?: boolean;
  shouldHideOnClickOutside?: boolean;
  forcedOpen?: boolean;
  /** The look alone. */
  disabled?: boolean;
};

/** Sizes are in pixels. */
type ListProps = {
  /** How many rows the list is high at most; else `height` counts. */
  visibleItems?: number;
  height?: number;
  /** As wide as the box without it. */
  width?: number;
  optionsPlacement?: 'top' | 'right' | 'bottom' | 'left';
  alignOffset?: number;
  containerRef?: RefObject<HTMLElement | null>;
  gapBetweenItems?: number;
  rowLabelSize?: 'medium' | 'large';
};

type BoxProps = {
  appearance?: 'default' | 'color';
  size?: 'medium' | 'large';
  icon?: 'down' | 'search';
  hideDropdownIcon?: boolean;
  hideClearIcon?: boolean;
  hideSelectedIcon?: boolean;
  prefix?: ReactNode;
  suffix?: ReactNode;
  /** The input is as wide as its text. */
  autoSize?: boolean;
  maxWidth?: number;
  minWidth?: number;
  inputHeight?: number;
  noBorder?: boolean;
  noPadding?: boolean;
  ellipsis?: boolean;
  isStaticPlaceholder?: boolean;
  style?: CSSProperties;
  inputWrapperStyle?: CSSProperties;
  'data-testid'?: string;
  /** The input's name where no `label` is shown. */
  'aria-label'?: string;
  inputId?: string;
  type?: HTMLInputTypeAttribute;
  min?: number | string;
  max?: number | string;
  step?: number | string;
  maxLength?: number;
};

type Callbacks = {
  /** Receives the empty text when the value is cleared; `isSettled` where typed text led to it. */
  onChange: (option: SelectRow | '', isSettled?: boolean) => void;
  onInputChange?: (event: ChangeEvent<HTMLInputElement>) => void;
  /** A truthy result takes the key from the select. */
  onInputKeyDown?: (event: KeyboardEvent<HTMLInputElement>) => unknown;
  onEmptyBackspace?: () => void;
  onEnterSelect?: () => void;
  onEnter?: () => void;
  /** A truthy result keeps the list closed. */
  onFocus?: (event: FocusEvent<HTMLInputElement>) => unknown;
  onInputMouseDown?: (event: MouseEvent<HTMLElement>) => void;
  /** Takes the place of what the select does itself. */
  onInputBlur?: (event: FocusEvent<HTMLInputElement>) => void;
  onSelectGroupAll?: (options: SelectRow[]) => void;
  /** Called once with the select itself. */
  vsRef?: (select: SelectInstance) => void;
};

export type VirtualSelectProps = ContentProps &
  BehaviourProps &
  ListProps &
  BoxProps &
  Callbacks & {
    /** The field's outermost element. */
    forwardedRef?: Ref<HTMLDivElement>;
  };
