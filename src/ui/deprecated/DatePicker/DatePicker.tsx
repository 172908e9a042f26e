import { type ChangeEvent, Component, createRef, type KeyboardEvent, type ReactNode } from 'react';
import { asDateText } from '@/libs/dates/asDateText';
import { t } from '@/libs/i18n/t';
import { Checkbox } from '@/ui/components/Checkbox/Checkbox';
import { DateRangePicker } from '../DateRangePicker/calendar/DateRangePicker';
import type {
  DateRangePickerProps,
  LockPeriod,
} from '../DateRangePicker/calendar/DateRangePickerProps';
import { PaginationArrow } from '../DateRangePicker/PaginationArrow';
import { formatTypedDate } from '../DateRangePicker/typedDates';
import Calendar from '../Icons/icon-calendar';
import CloseSmall from '../Icons/icon-close';
import { FieldLabel } from '../Label';
import { Popover } from '../Tooltip/Popover';
import { DateInputContainer } from './DateInputContainer';
import { calendarIcon, clearButton, panel, wixedEndDateToggleWrapper } from './datePicker.css';
import { InputHandler } from './InputHandler';
import { KeyHandler } from './KeyHandler';

type CalendarProps = Partial<
  Pick<
    DateRangePickerProps,
    | 'firstOfWeek'
    | 'maximumDate'
    | 'disableDayFn'
    | 'stateDefinitions'
    | 'defaultState'
    | 'dateStates'
    | 'initialYear'
    | 'initialMonth'
  >
>;

export type DatePickerProps = CalendarProps & {
  value?: Date | null;
  /** Told when the popover closes or the date is cleared. */
  onChange: (value: Date | null) => void;
  /** Holds for typed dates too; `maximumDate` holds in the calendar alone. */
  minimumDate?: Date;
  lockPeriod?: (LockPeriod & { /** To the locked days. */ hasAccess?: boolean }) | null;
  label?: ReactNode;
  hasIcon?: boolean;
  allowClear?: boolean;
  /** Without it there is no such checkbox. */
  fixedEndDateToggleValue?: boolean;
  fixedEndDateToggleIsDisabled?: boolean;
  onFixedEndDateToggleValueChange?: (isFixed: boolean) => void;
  inputId?: string;
  inputClassname?: string;
  placeholder?: string;
  tabIndex?: number;
  autoFocus?: boolean;
  disabled?: boolean;
  /** In pixels, as is the height. */
  inputWidth?: number;
  height?: number;
  inputTextStyle?: string;
  /** Names the popover. */
  ariaLabel?: string;
  /** What the popover is mounted in, instead of the page's body. */
  container?: HTMLElement | null;
  onTabKey?: (event: KeyboardEvent) => void;
  /** Drawn in the place of the input; the popover opens when something in it takes the focus. */
  children?: ReactNode;
};

type State = { value: Date | null; inputValue: string; tipShowing: boolean };

const format = (date?: Date | null) => (date ? formatTypedDate(date) : '');

const getDateState = (value: Date | null = null) => ({ value, inputValue: format(value) });

/** A date that is typed, moved with the arrow keys or picked in a calendar. */
export class DatePicker extends Component<DatePickerProps, State> {
  override state: State = { ...getDateState(this.props.value), tipShowing: false };

  private readonly field = createRef<HTMLDivElement>();
  private readonly input = createRef<HTMLInputElement>();
  private readonly panel = createRef<HTMLDivElement>();
  private readonly ownId = `picker-${Math.random().toString().slice(2)}`;
  private hasLocalChanges = false;

  override componentDidUpdate(last: DatePickerProps) {
    this.hasLocalChanges = true;
    const { value } = this.props;
    // The same day, given anew, leaves what is being typed.
    if (format(last.value) !== format(value)) this.setState(getDateState(value));
  }

  override componentWillUnmount() {
    window.removeEventListener('blur', this.hide);
  }

  format = format;

  submit = () => this.props.onChange(this.state.value);

  private report(value: Date | null) {
    this.setState(getDateState(value));
    this.props.onChange(value);
  }

  onShow = () => {
    this.setState({ tipShowing: true });
    window.addEventListener('blur', this.hide);
  };

  hide = () => {
    window.removeEventListener('blur', this.hide);
    this.setState({ tipShowing: false });
  };

  onHidden = () => {
    // What was typed may be no date.
    this.setState(({ value }) => getDateState(value));
    if (this.hasLocalChanges) this.submit();
    this.hide();
  };

  clear = (event: { stopPropagation: () => void }) => {
    event.stopPropagation();
    this.report(null);
  };

  private handleText = InputHandler('value', 'inputValue').bind(this);
  private handleKeyDown = KeyHandler('value', 'inputValue').bind(this);

  onChange = (event: ChangeEvent<HTMLInputElement>) => {
    this.handleText(event);
    if (this.props.allowClear && !event.target.value) this.report(null);
  };

  handleSelect = (date: Date) => {
    // Who picked it with a key would lose the focus with the calendar.
    if (this.isFocusInPanel()) this.focusInput();
    this.hide();
    this.report(date);
  };

  focusInput = () => this.input.current?.focus();

  isDateInLockPeriod = (date?: Date | null): boolean => {
    const latest = this.props.lockPeriod?.latest;
    return !!date && !!latest && asDateText(date) <= asDateText(latest);
  };

  hasLockPeriodAccess = (date?: Date | null): boolean =>
    !this.isDateInLockPeriod(date) || !!this.props.lockPeriod?.hasAccess;

  private isFocusInPanel = () => !!this.panel.current?.contains(document.activeElement);

  handleBlur = () => {
    setTimeout(() => {
      const isFocusInField = this.field.current?.contains(document.activeElement);
      if (!isFocusInField && !this.isFocusInPanel()) this.onHidden();
    });
  };

  private renderPanel() {
    const { props } = this;
    const isEndFixed = props.fixedEndDateToggleValue;
    return (
      // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps the focus in the input
      <div
        ref={this.panel}
        className={panel}
        onMouseDown={(event) => event.preventDefault()}
        onBlur={this.handleBlur}
      >
        <DateRangePicker
          className="tavro-single-datepicker-container"
          numberOfCalendars={1}
          selectionType="single"
          singleDateRange
          firstOfWeek={props.firstOfWeek}
          minimumDate={props.minimumDate}
          maximumDate={props.maximumDate}
          disableDayFn={props.disableDayFn}
          stateDefinitions={props.stateDefinitions}
          defaultState={props.defaultState}
          dateStates={props.dateStates}
          initialYear={props.initialYear}
          initialMonth={props.initialMonth}
          value={this.state.value}
          onSelect={this.handleSelect}
          isDateInLockPeriod={this.isDateInLockPeriod}
          hasLockPeriodAccess={this.hasLockPeriodAccess}
          lockPeriod={props.lockPeriod}
          paginationArrowComponent={PaginationArrow}
          onChangeNativeSelect={this.focusInput}
        />
        {typeof isEndFixed === 'boolean' && (
          <div className={wixedEndDateToggleWrapper}>
            <Checkbox
              label={t('PLgw1e', 'Fixed end date')}
              checked={isEndFixed}
              disabled={props.fixedEndDateToggleIsDisabled}
              onChange={props.onFixedEndDateToggleValueChange}
              // A press on its label takes the focus there; a key's click has no press.
              onClick={(event) => event.detail > 0 && this.focusInput()}
            />
          </div>
        )}
      </div>
    );
  }

  private renderIcon() {
    const { allowClear, disabled, hasIcon, label } = this.props;
    if (allowClear && !disabled && this.state.inputValue) {
      return (
        <button
          type="button"
          className={clearButton}
          aria-label={t('xCJdfg', 'Clear')}
          // An emptied input clears the date too.
          tabIndex={-1}
          onMouseDown={(event) => event.preventDefault()}
          onClick={this.clear}
        >
          <CloseSmall color="currentColor" />
        </button>
      );
    }
    if (!hasIcon) return null;
    return (
      <span className={calendarIcon[label ? 'labelled' : 'plain']}>
        <Calendar size={20} />
      </span>
    );
  }

  override render() {
    const { props, state } = this;
    const inputId = props.inputId ?? this.ownId;
    return (
      <Popover
        ariaLabel={props.ariaLabel}
        className="menu datepicker"
        placement="bottom-start"
        distance={5}
        maxWidth="300px"
        arrow={false}
        container={props.container}
        open={state.tipShowing}
        onEscape={this.hide}
        // The focus stays in the input.
        onOpenAutoFocus={(event) => event.preventDefault()}
        onCloseAutoFocus={(event) => event.preventDefault()}
        content={this.renderPanel()}
      >
        <DateInputContainer
          ref={this.field}
          $inputWidth={props.inputWidth}
          $height={props.height}
          $inputTextStyle={props.inputTextStyle}
          onFocus={this.onShow}
          onBlur={this.handleBlur}
          onKeyDown={this.handleKeyDown}
        >
          {props.label && <FieldLabel htmlFor={inputId}>{props.label}</FieldLabel>}
          {props.children}
          <input
            ref={this.input}
            id={inputId}
            type={props.children ? 'hidden' : 'text'}
            className={props.inputClassname}
            placeholder={props.placeholder}
            tabIndex={props.tabIndex}
            // biome-ignore lint/a11y/noAutofocus: the owner asks for it
            autoFocus={props.autoFocus}
            disabled={props.disabled}
            autoComplete="off"
            value={state.inputValue}
            onChange={this.onChange}
            // It has the focus already when its popover was closed with a key or a pick.
            onClick={this.onShow}
          />
          {this.renderIcon()}
        </DateInputContainer>
      </Popover>
    );
  }
}

export default DatePicker;
