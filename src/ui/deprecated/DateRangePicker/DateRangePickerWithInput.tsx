import { isSameDay, startOfDay } from 'date-fns';
import {
  Component,
  type CSSProperties,
  createRef,
  type KeyboardEvent,
  type MouseEvent,
  type ReactNode,
} from 'react';
import { CUSTOM_RANGE_MODE } from '@/libs/timeRange/timeRangeOpts';
import { InputHandler } from '../DatePicker/InputHandler';
import { KeyHandler } from '../DatePicker/KeyHandler';
import { DropdownSelect } from '../DropdownSelect/DropdownSelect';
import IconArrowDown from '../Kestova/Icons/Icon/IconArrowDown';
import { FieldLabel } from '../Label';
import { Popover, type PopoverProps } from '../Tooltip/Popover';
import type { DateRange } from './calendar/DateRange';
import { type Attribute, DateInputWrapper } from './DateInputWrapper';
import { DateRangePickerWrapper } from './DateRangePickerWrapper';
import { fieldLabel, framedIcon, row, trigger } from './dateRangePicker.css';
import { getNextPrevRange } from './getNextPrevRange';
import { IconButton } from './IconButton';
import { PaginationArrow } from './PaginationArrow';
import { DAYS_BY_KEY, formatTypedDate, parseTypedDate } from './typedDates';
import {
  getDefaultState,
  getTexts,
  isSameRange,
  type RangeOption,
  settleRange,
  type ViewState,
} from './viewState';

export { IconButton, PaginationArrow };

type DateRangePickerWithInputProps = {
  value: DateRange;
  /** The value of the preset that the range follows, or "custom". */
  rangeMode?: string;
  rangeOpts: readonly RangeOption[];
  /** Told when the popover closes after a change, and of each step to another range. */
  onChange: (start: Date, end: Date, rangeMode: string) => void;
  label?: ReactNode;
  hidePrevNext?: boolean;
  style?: CSSProperties;
  /** How far the two days that are picked in the calendar may lie apart. */
  maximumDays?: number;
  /** Opens the popover in the place of the inputs; nothing else is drawn then. */
  component?: ReactNode;
  fullWidth?: boolean;
  placement?: PopoverProps['placement'];
  popoverClassName?: string;
  /** For what is typed, as are the two that follow; the calendar offers all days. */
  minimumDate?: Date;
  disableDayFn?: (date: Date) => boolean;
  onTabKey?: (event: KeyboardEvent) => void;
};

const FOLLOW_UP_DELAY = 10;

/** A field for a range of days: typed, stepped, picked in a calendar, or a preset. */
export class DateRangePickerWithInput extends Component<DateRangePickerWithInputProps, ViewState> {
  static getDerivedStateFromProps = (
    { rangeOpts }: DateRangePickerWithInputProps,
    state: ViewState,
  ) => settleRange(state, rangeOpts);

  override state: ViewState = { ...getDefaultState(this.props.value), isOpen: false };

  private readonly trigger = createRef<HTMLDivElement>();
  private readonly endInput = createRef<HTMLInputElement>();
  private readonly toggleButton = createRef<HTMLButtonElement>();
  private readonly panel = createRef<HTMLDivElement>();
  private isOpenedByKey = false;
  private followUp?: () => void;
  private followUpTimer?: ReturnType<typeof setTimeout>;

  override componentDidUpdate(last: DateRangePickerWithInputProps) {
    const { value } = this.props;
    if (!isSameRange(last.value, value)) this.setState(getDefaultState(value));
  }

  override componentWillUnmount() {
    this.runFollowUp();
  }

  private runFollowUp = () => {
    clearTimeout(this.followUpTimer);
    const { followUp } = this;
    this.followUp = undefined;
    followUp?.();
  };

  private getRangeMode() {
    return this.state.rangeMode || this.props.rangeMode || CUSTOM_RANGE_MODE;
  }

  private buildRangeOpts(): readonly RangeOption[] {
    const { rangeOpts } = this.props;
    if (this.getRangeMode() !== CUSTOM_RANGE_MODE) return rangeOpts;
    return [{ value: CUSTOM_RANGE_MODE, label: 'Custom' }, ...rangeOpts];
  }

  private setNewRange(newStart: Date, newEnd: Date, then: () => void) {
    const range = { start: startOfDay(newStart), end: startOfDay(newEnd) };
    this.setState({ ...range, ...getTexts(range) }, () => {
      clearTimeout(this.followUpTimer);
      this.followUp = then;
      this.followUpTimer = setTimeout(this.runFollowUp, FOLLOW_UP_DELAY);
    });
  }

  private show = () => this.setState({ isOpen: true });

  format = formatTypedDate;

  hide = () => {
    this.moveFocusFromWhatCloses();
    // What is half typed is no date.
    this.setState((state) => ({ isOpen: false, ...getTexts(state) }));
    if (this.state.localChanges) this.submit();
  };

  private moveFocusFromWhatCloses() {
    const { activeElement } = document;
    const { start, end } = this.state;
    const isEndClosing = isSameDay(start, end) && activeElement === this.endInput.current;
    if (isEndClosing || this.panel.current?.contains(activeElement)) {
      (this.toggleButton.current ?? this.trigger.current?.querySelector('button'))?.focus();
    }
  }

  private submit = () => {
    const { start, end, rangeMode } = this.state;
    this.props.onChange(start, end, rangeMode);
  };

  private step(direction: 'backward' | 'forward') {
    const { newStart, newEnd } = getNextPrevRange(direction, this.state);
    this.setNewRange(newStart, newEnd, this.submit);
  }

  private isValidRange = (attribute: Attribute, date: Date) => {
    const range: DateRange = { ...this.state, [attribute]: date };
    return range.start < range.end;
  };

  private readonly readText = {
    start: InputHandler('start', 'startInputValue', this.isValidRange).bind(this),
    end: InputHandler('end', 'endInputValue', this.isValidRange).bind(this),
  };
  private readonly answerKey = {
    start: KeyHandler('start', 'startInputValue', this.isValidRange).bind(this),
    end: KeyHandler('end', 'endInputValue', this.isValidRange).bind(this),
  };

  private handleText = (attribute: Attribute, text: string) => {
    // Changes are told when the popover closes, so that it has to be open.
    this.show();
    this.readText[attribute]({ target: { value: text } });
  };

  private handleKeyDown = (attribute: Attribute, event: KeyboardEvent) => {
    if (DAYS_BY_KEY[event.key]) {
      // In a text that is no date yet, the arrows lead to what has to be mended.
      if (!parseTypedDate(this.state[`${attribute}InputValue`])) return;
      this.show();
    }
    this.answerKey[attribute](event);
  };

  private handlePopoverTriggerClick = (event: MouseEvent) => {
    // The popover would toggle at every click.
    event.preventDefault();
    if (!this.state.isOpen) {
      this.isOpenedByKey = event.detail === 0;
      this.show();
    } else if (this.toggleButton.current?.contains(event.target as Node)) {
      this.hide();
    }
  };

  private handlePreset = (option: RangeOption) => {
    if (option.start && option.end) this.setNewRange(option.start(), option.end(), this.hide);
    else this.hide();
  };

  private renderInputs() {
    const { start, end, startInputValue, endInputValue, isOpen } = this.state;
    const mode = this.getRangeMode();
    return (
      <DateInputWrapper
        label={this.buildRangeOpts().find(({ value }) => value === mode)?.label}
        texts={{ start: startInputValue, end: endInputValue }}
        isOpen={isOpen}
        showBothInputs={isOpen || !isSameDay(start, end)}
        onFocus={this.show}
        onChange={this.handleText}
        onKeyDown={this.handleKeyDown}
        endInputRef={this.endInput}
        toggleButtonRef={this.toggleButton}
      />
    );
  }

  private renderPopover() {
    const { props, state } = this;
    return (
      <Popover
        ref={this.panel}
        ariaLabel="Date range"
        className={props.popoverClassName}
        placement={props.placement ?? 'bottom-start'}
        maxWidth="600px"
        distance={6}
        open={state.isOpen}
        onOpenChange={(isOpen) => (isOpen ? this.show() : this.hide())}
        onOpenAutoFocus={(event) => {
          // Who types goes on typing; who opens it with a key wants to go in.
          if (!this.isOpenedByKey) event.preventDefault();
          this.isOpenedByKey = false;
        }}
        content={
          <DateRangePickerWrapper
            rangeSelector={
              <DropdownSelect
                align="bottom"
                options={this.buildRangeOpts()}
                value={this.getRangeMode()}
                onChange={this.handlePreset}
              />
            }
            maximumDays={props.maximumDays}
            value={state}
            onSelect={({ start, end }) => this.setNewRange(start, end, this.hide)}
          />
        }
      >
        {/* biome-ignore lint/a11y/useKeyWithClickEvents: what lies in it takes the keys */}
        {/* biome-ignore lint/a11y/noStaticElementInteractions: as above */}
        <div
          ref={this.trigger}
          className={trigger}
          data-testid="date-range-picker-trigger"
          data-full-width={props.fullWidth || undefined}
          onClick={this.handlePopoverTriggerClick}
        >
          {props.component ?? this.renderInputs()}
        </div>
      </Popover>
    );
  }

  override render() {
    const { component, label, hidePrevNext, style } = this.props;
    if (component) return this.renderPopover();
    return (
      <div className={row} style={style}>
        {label && <FieldLabel className={fieldLabel}>{label}</FieldLabel>}
        {!hidePrevNext && (
          <>
            <IconButton left aria-label="Previous" onClick={() => this.step('backward')}>
              <IconArrowDown className={framedIcon} />
            </IconButton>
            <IconButton aria-label="Next" onClick={() => this.step('forward')}>
              <IconArrowDown className={framedIcon} />
            </IconButton>
          </>
        )}
        {this.renderPopover()}
      </div>
    );
  }
}

export default DateRangePickerWithInput;
