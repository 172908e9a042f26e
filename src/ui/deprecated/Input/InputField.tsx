/*
 * Renders a single-line input with its caption, icons, prefix, suffix and errors, and can make the
 * input as wide as its text. The value comes from the props and changes go straight to the owner;
 * the state holds just the focus and the measured width. For the width, a hidden span repeats the
 * text, measureText reads its size after mounting, after the fonts have loaded and after a change
 * of value, and the next render puts the result on the input. The input element is kept on the
 * instance for focusing and for wrappers that reach it by ref.
 */
import { Component, createRef, type FocusEvent } from 'react';
import Pencil from '../Icons/IconPencil';
import { ZEP } from '../Kestova/Colors';
import IconAlert from '../Kestova/Icons/Icon/IconAlert';
import { FieldLabel } from '../Label';
import { SecondaryText } from '../Text';
import { FieldErrors } from './FieldErrors';
import { FieldIcon } from './FieldIcon';
import { getMaxTextWidth } from './getMaxTextWidth';
import type { InputFieldProps } from './InputFieldProps';
import { FieldWrapper, InputEditIcon, InputPrefix, InputSuffix, InputWrapper } from './styles';
import { validators } from './validators';

interface InputFieldState {
  isFocused: boolean;
  /** The width of the text, in pixels. */
  valueSize?: number;
}

const fitsText = ({ autoSize, suffixPositionAuto }: InputFieldProps) =>
  !!autoSize || !!suffixPositionAuto;

/** What the input shows, to be measured; a password is no more readable there than here. */
const getMeasuredText = ({ value, type, placeholder }: InputFieldProps) => {
  // Made into text before the test for emptiness, so the number 0 is measured as "0" and doesn't
  // give way to the placeholder.
  const text = String(value ?? '');
  if (!text) return placeholder;
  return type === 'password' ? '•'.repeat(text.length) : text;
};

/**
 * Shared by all fields of the module, so that no two of them get the same id.
 */
let lastField = 0;

/** A field for one line of text. It owns no text: its owner hears of every change. */
export class InputField extends Component<InputFieldProps, InputFieldState> {
  static _styles = { FieldWrapper, InputWrapper, InputPrefix, InputSuffix };
  static validators = validators;
  static defaultProps = {
    label: '',
    appearance: 'default',
    size: 'medium',
    type: 'text',
    iconPosition: 'leading',
    errors: [],
    skipErrorsIcon: false,
    inlineErrorIcon: false,
    autoSize: false,
    suffixPositionAuto: false,
    isStaticPlaceholder: false,
    disabled: false,
    noPointerEvents: false,
    style: {},
  } satisfies InputFieldProps;

  override state: InputFieldState = { isFocused: false };
  input: HTMLInputElement | null = null;

  /** Ties the caption to the input where the owner names no id. */
  private readonly ownId = `input-field-${++lastField}`;
  /**
   * Must stay below ownId, since class fields are set in the order in which they are written.
   */
  private readonly errorId = `${this.ownId}-errors`;
  /**
   * Taken at the first measurement that finds a number, then kept as long as the field lives.
   */
  private maxTextWidth?: number;
  private firstMeasurement?: ReturnType<typeof setTimeout>;
  private readonly container = createRef<HTMLDivElement>();
  private readonly suffix = createRef<HTMLDivElement>();
  private readonly measure = createRef<HTMLSpanElement>();

  override componentDidMount() {
    this.firstMeasurement = setTimeout(this.measureText);
    // Until then the text stands in another font.
    void document.fonts?.ready.then(this.measureText);
  }

  /**
   * measureText sets state and so leads back here, but with the same props; the comparison is what
   * ends the round.
   */
  override componentDidUpdate(last: InputFieldProps) {
    if (last.value !== this.props.value || fitsText(last) !== fitsText(this.props)) {
      this.measureText();
    }
  }

  override componentWillUnmount() {
    clearTimeout(this.firstMeasurement);
  }

  focusInput = () => {
    this.input?.focus();
    this.input?.select();
  };

  /**
   * Waiting for the fonts can't be cancelled, so this may run after unmounting; the empty ref then
   * ends it before any state is set.
   */
  private measureText = () => {
    if (!this.measure.current || !fitsText(this.props)) return;
    // A suffix that follows the text takes some of the room, so it is measured along with the
    // container.
    const followingSuffix = this.props.suffixPositionAuto ? this.suffix.current : null;
    this.maxTextWidth ??= getMaxTextWidth(this.container.current, followingSuffix);
    const { maxTextWidth } = this;
    if (maxTextWidth === undefined) return;
    // With room for 200 pixels, a text of 98 gives a width of 100. If it grows to 230, the last
    // width that fitted stays; if it had 230 from the start, there is none yet and 200 is used.
    const width = this.measure.current.offsetWidth + 2;
    // The input stops growing; a text that was too long from the start gets all the room there is.
    this.setState(({ valueSize = maxTextWidth }) => ({
      valueSize: width <= maxTextWidth ? width : valueSize,
    }));
  };

  /**
   * React calls this with the element on mounting and with null on unmounting. Both kinds of ref
   * are served, and an owner's function hears of both moments.
   */
  private attachInput = (input: HTMLInputElement | null) => {
    this.input = input;
    const { inputRef } = this.props;
    if (typeof inputRef === 'function') inputRef(input);
    else if (inputRef) inputRef.current = input;
  };

  private handleFocus = (event: FocusEvent<HTMLInputElement>) => {
    this.setState({ isFocused: true });
    if (this.props.selectTextOnFocus) event.currentTarget.select();
    // The owner's onFocus gets no event, unlike onBlur below.
    this.props.onFocus?.();
  };

  private handleBlur = (event: FocusEvent<HTMLInputElement>) => {
    this.setState({ isFocused: false });
    this.props.onBlur?.(event);
  };

  /**
   * Makes the whole box a target, prefix and suffix included. Clicks on a button inside it bubble
   * up to here as well.
   */
  private handleBoxClick = () => {
    if (!this.props.disabled) this.input?.focus();
  };

  /**
   * Called once for each side, and at most one call draws the icon. Without onClickIcon the
   * handler stays undefined, so that FieldIcon draws a span and not a button.
   */
  private renderIcon(position: InputFieldProps['iconPosition']) {
    const { icon, iconPosition, onClickIcon } = this.props;
    if (!icon || iconPosition !== position) return null;
    return (
      <FieldIcon
        side={position === 'leading' ? 'left' : 'right'}
        onClick={onClickIcon && (() => onClickIcon(this.input))}
      >
        {icon}
      </FieldIcon>
    );
  }

  /**
   * The order of the styles matters: inputStyle may replace the colour, but the measured width
   * comes last and wins over both. Before the first measurement it is undefined and sets nothing.
   * A read-only number becomes a text input, which has no arrows, and aria-invalid is left out
   * rather than written as false.
   */
  private renderInput() {
    const { props } = this;
    return (
      <input
        ref={this.attachInput}
        id={props.inputId ?? this.ownId}
        className={props.inputClassName}
        style={{
          color: props.disabled ? undefined : props.color,
          ...props.inputStyle,
          ...(fitsText(props) && { width: this.state.valueSize }),
        }}
        type={props.readOnly && props.type === 'number' ? 'text' : props.type}
        value={props.value}
        defaultValue={props.defaultValue}
        placeholder={props.placeholder}
        disabled={props.disabled}
        readOnly={props.readOnly}
        tabIndex={props.disabled ? -1 : 0}
        // biome-ignore lint/a11y/noAutofocus: the owner knows what its screen is for
        autoFocus={props.autoFocus}
        name={props.name}
        required={props.required}
        min={props.min}
        max={props.max}
        step={props.step}
        maxLength={props.maxLength}
        aria-label={props.ariaLabel}
        aria-invalid={!!props.errors?.length || undefined}
        aria-describedby={props.errors?.length ? this.errorId : undefined}
        data-name={props.dataName}
        data-lpignore
        onChange={props.onChange}
        onKeyDown={props.onKeyDown}
        onKeyPress={props.onKeyPress}
        onPaste={props.onPaste}
        onWheel={props.onWheel}
        onFocus={this.handleFocus}
        onBlur={this.handleBlur}
      />
    );
  }

  override render() {
    const { props } = this;
    const isUnderlined = props.appearance === 'underline';
    const hasError = !!props.errors?.length;
    // This governs the look at rest and the pencil, which give way on focus or an error. The
    // measured width doesn't depend on it: fitsText keeps that on the input while the user types.
    const isAutoSized =
      !!props.autoSize && !this.state.isFocused && !hasError && !props.suffixPositionAuto;

    return (
      <FieldWrapper
        className={props.className}
        style={props.style}
        disabled={props.disabled}
        maxWidth={props.maxWidth}
        $underline={isUnderlined}
      >
        {props.label && (
          <FieldLabel htmlFor={props.inputId ?? this.ownId} className={props.labelClassName}>
            {props.label}
          </FieldLabel>
        )}
        <InputWrapper
          $underline={isUnderlined}
          $medium={props.size === 'medium'}
          $large={props.size === 'large'}
          $xlarge={props.size === 'xlarge'}
          $disabled={props.disabled}
          noPointerEvents={props.noPointerEvents}
          $hasLeadingIcon={!!props.icon && props.iconPosition === 'leading'}
          minHeight={props.minHeight}
          hasError={hasError}
          isFocused={this.state.isFocused}
          readOnly={props.readOnly}
          noBorder={props.noBorder}
          noBackground={props.noBackground}
          alignLeft={props.alignLeft}
          autoSize={isAutoSized}
          suffixPositionAuto={props.suffixPositionAuto}
          hideArrows={props.hideArrows}
          isStaticPlaceholder={props.isStaticPlaceholder}
          color={props.color}
          onClick={this.handleBoxClick}
        >
          {props.prefix && <InputPrefix>{props.prefix}</InputPrefix>}
          <div className="input-container" ref={this.container}>
            {this.renderIcon('leading')}
            {this.renderInput()}
            {hasError && !props.skipErrorsIcon && <IconAlert color={ZEP.Lt.Danger.Default} />}
            {isAutoSized && (
              <InputEditIcon aria-hidden onClick={this.focusInput}>
                <Pencil color={props.color} />
              </InputEditIcon>
            )}
          </div>
          {props.suffix && <InputSuffix ref={this.suffix}>{props.suffix}</InputSuffix>}
          {this.renderIcon('trailing')}
          <span className="measure-this" aria-hidden ref={this.measure}>
            {getMeasuredText(props)}
          </span>
        </InputWrapper>
        <FieldErrors id={this.errorId} errors={props.errors} hasIcon={props.inlineErrorIcon} />
        {props.secondaryText && <SecondaryText>{props.secondaryText}</SecondaryText>}
      </FieldWrapper>
    );
  }
}
