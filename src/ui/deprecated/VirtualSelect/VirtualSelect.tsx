import { Popover } from 'radix-ui';
import {
  type ChangeEvent,
  Component,
  createRef,
  type FocusEvent,
  type KeyboardEvent,
  type MouseEvent,
} from 'react';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import { EscapeLayer } from '@/ui/components/EscapeLayer/EscapeLayer';
import OutsideHandler from '@/ui/components/OutsideHandler';
import { FieldErrors } from '../Input/FieldErrors';
import { FieldWrapper } from '../Input/styles';
import { FieldLabel } from '../Label';
import { SecondaryText } from '../Text';
import { findMeantRow } from './findMeantRow';
import { getHeight } from './getHeight';
import { calculateNextIndex, Direction } from './helpers/calculateNextIndex';
import { KEYS } from './KEYS';
import { ListContext, type ListHandle } from './OptionList';
import { OptionPopover } from './OptionPopover';
import { openState } from './openState';
import { SelectBox } from './SelectBox';
import type { SelectState } from './SelectState';
import { INITIAL_STATE, isSameValue, settleState } from './settleState';
import type { SelectInstance, SelectRow, VirtualSelectProps } from './VirtualSelectProps';

type State = SelectState & {
  /** Of an input that is as wide as its text. */
  inputStyle?: { width: number };
};

const FULL_WIDTH = { width: '100%' };

let lastSelect = 0;

/** A field for one value of many. Those who hold the select itself (`vsRef`) may open and close it. */
export class VirtualSelect extends Component<VirtualSelectProps, State> implements SelectInstance {
  static defaultProps = {
    value: '',
    searchable: true,
    clearInputOnDropdownOpen: true,
    hideUnmatchedOptionsOnFilter: true,
    shouldHideOnClickOutside: true,
  } satisfies Partial<VirtualSelectProps>;

  static getDerivedStateFromProps = (props: VirtualSelectProps, state: State) =>
    settleState(props, state);

  override state: State = INITIAL_STATE;

  readonly inputRef = createRef<HTMLInputElement>();
  readonly popoverRef = createRef<HTMLDivElement>();
  readonly listRef = createRef<ListHandle>();
  /** Holds the input's text, to be measured. */
  readonly referenceElement = createRef<HTMLSpanElement>();
  readonly labelId = `virtual-select-${++lastSelect}`;

  private fromOnClearClick = false;
  private hasBeenAutofocused = false;
  private unmounting = false;
  /** Rows that slide under it don't take the highlight. */
  private isPointerResting = true;

  override componentDidMount() {
    const { nonNullable, value, onChange, vsRef } = this.props;
    const [first] = this.state.options;
    if (nonNullable && value === '' && first) onChange(first);
    if (typeof vsRef === 'function') vsRef(this);
    this.resizeInput();
    // Through React, the page would scroll as well.
    this.inputRef.current?.addEventListener('wheel', this.scrollList, { passive: false });
  }

  override componentDidUpdate(_: VirtualSelectProps, last: State) {
    const { inputVal, highlightedIndex, filteredOptions, isOpen } = this.state;
    if (last.inputVal !== inputVal) this.resizeInput();
    const hasMoved =
      last.highlightedIndex !== highlightedIndex ||
      last.filteredOptions !== filteredOptions ||
      last.isOpen !== isOpen;
    // Under the pointer a row is in view already.
    if (hasMoved && this.isPointerResting) this.listRef.current?.keepInView(highlightedIndex);
  }

  override componentWillUnmount() {
    this.unmounting = true;
  }

  focusInput = () => this.inputRef.current?.focus();

  showDropdown = () => {
    if (this.props.autoFocus && !this.hasBeenAutofocused) {
      this.hasBeenAutofocused = true;
      return;
    }
    if (this.state.isOpen) return;

    this.isPointerResting = true;
    this.setState(openState);
    // Where nothing can be typed, the arrow keys and Escape still have to reach the list.
    this.focusInput();
    if (this.props.searchable) this.selectText();
  };

  hideDropdown = () => {
    if (this.state.isOpen && !this.unmounting) this.setState({ isOpen: false, isSearching: false });
  };

  settle = () => {
    const { settlesText, onChange } = this.props;
    if (settlesText && this.state.isOpen && this.state.isSearching) {
      const row = findMeantRow(this.props, this.state);
      if (row !== this.state.selectedOption) onChange(row ?? '', true);
    }
    this.hideDropdown();
  };

  selectAboveItem = () => this.moveHighlight(Direction.Up);
  selectBelowItem = () => this.moveHighlight(Direction.Down);

  selectHighlightedOption = (hideIfSelected = true) => {
    const { mouseDownIndex, highlightedIndex } = this.state;
    return this.selectRow(mouseDownIndex < 0 ? highlightedIndex : mouseDownIndex, hideIfSelected);
  };

  getRowCount = () => {
    const { filteredOptions } = this.state;
    const isHidden = this.props.hideCreateOption && filteredOptions.at(-1)?.isCreate;
    return filteredOptions.length - (isHidden ? 1 : 0);
  };

  /** An open list without rows can't be seen. */
  private isListShown() {
    return (this.state.isOpen || !!this.props.forcedOpen) && this.getRowCount() > 0;
  }

  /** Whether the key has a list to close, or typed text to drop. */
  private takesEscape() {
    return this.state.isOpen && (this.state.isSearching || this.isListShown());
  }

  private moveHighlight(direction: Direction) {
    const { filteredOptions, highlightedIndex } = this.state;
    const next = calculateNextIndex(filteredOptions, highlightedIndex, direction);
    this.setState({ highlightedIndex: next, hasBeenSteered: true });
    return next;
  }

  private selectRow(index: number, hideIfSelected: boolean) {
    const row = this.state.filteredOptions[index];
    if (!row || row.disabled) return false;

    const staysOpen = !hideIfSelected && this.props.keepFocusAfterSelect && this.getRowCount() > 1;
    this.props.onChange(row);
    if (!staysOpen) this.hideDropdown();
    return true;
  }

  private selectText() {
    this.inputRef.current?.select();
    // Once more, since the mouse press that opened the list goes on to set the caret. What somebody
    // has typed by then stays unselected, or the next letter would replace it. Selecting focuses, too:
    // who has gone on to the next field must not be brought back.
    setTimeout(() => {
      const input = this.inputRef.current;
      if (!this.state.isSearching && document.activeElement === input) input?.select();
    });
  }

  private resizeInput() {
    const { autoSize, maxWidth = Number.POSITIVE_INFINITY } = this.props;
    const measured = this.referenceElement.current;
    if (!autoSize || !measured) return;
    const width = measured.offsetWidth + 8;
    if (width <= maxWidth) this.setState({ inputStyle: { width } });
  }

  private onInputChange = (event: ChangeEvent<HTMLInputElement>) => {
    this.isPointerResting = true;
    // Text can come without a key, as when it is pasted with the mouse; a closed select drops it.
    this.setState({
      inputVal: event.target.value,
      isSearching: true,
      // A row that the former text found is no longer meant.
      highlightedIndex: -1,
      isOpen: true,
      hasBeenSteered: true,
    });
    this.props.onInputChange?.(event);
  };

  private onInputKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    // While a letter is being composed, the keys belong to it.
    if (event.nativeEvent.isComposing) return;
    this.isPointerResting = true;
    if (this.props.onInputKeyDown?.(event)) return;

    const isKey = (name: string, code: number) => event.key === name || event.keyCode === code;
    if (isKey('Backspace', KEYS.backspace)) {
      if (this.state.inputVal === '') this.props.onEmptyBackspace?.();
    } else if (isKey('Tab', KEYS.tab)) this.onTab(event);
    else if (isKey('Enter', KEYS.enter)) this.onEnter(event);
    else if (isKey('Escape', KEYS.escape)) this.onEscape(event);
    else if (isKey('ArrowDown', KEYS.down)) this.onArrow(event, this.selectBelowItem);
    else if (isKey('ArrowUp', KEYS.up)) this.onArrow(event, this.selectAboveItem);
    else this.onOtherKey();
  };

  private onTab(event: KeyboardEvent) {
    const { isOpen, hasBeenSteered, filteredOptions, highlightedIndex } = this.state;
    if (!isOpen) return;

    // Who only passes through the field keeps its value.
    const isMeant =
      hasBeenSteered || isSameValue(filteredOptions[highlightedIndex]?.value, this.props.value);
    if (!isMeant || !this.selectHighlightedOption(false)) this.settle();
    else if (this.props.keepFocusAfterSelect) preventDefaultAndStopPropagation(event);
  }

  private onEnter(event: KeyboardEvent) {
    const { creatable, hideCreateOption, onEnter, onEnterSelect } = this.props;
    const { filteredOptions, highlightedIndex } = this.state;
    if (this.state.isOpen) {
      // A form around the field then takes what was typed with the same key press.
      const isTypeToCreate =
        creatable && hideCreateOption && filteredOptions.length === 1 && highlightedIndex === 0;
      if (!isTypeToCreate) preventDefaultAndStopPropagation(event);
      if (this.selectHighlightedOption(false)) onEnterSelect?.();
    }
    onEnter?.();
  }

  private onEscape(event: KeyboardEvent) {
    if (this.takesEscape()) preventDefaultAndStopPropagation(event);
    this.hideDropdown();
  }

  private onArrow(event: KeyboardEvent, move: () => void) {
    event.preventDefault();
    if (this.state.isOpen) move();
    else this.showDropdown();
  }

  private onOtherKey() {
    const { hideUnmatchedOptionsOnFilter } = this.props;
    this.setState(({ isOpen, hasBeenSteered, highlightedIndex }) => {
      const highlight = hideUnmatchedOptionsOnFilter ? -1 : highlightedIndex;
      return {
        highlightedIndex: highlight,
        scrollToIndex: highlight,
        isOpen: true,
        hasBeenSteered: isOpen && hasBeenSteered,
      };
    });
  }

  private onFocus = (event: FocusEvent<HTMLInputElement>) => {
    if (this.props.onFocus?.(event)) return;
    if (!this.state.isOpen && !this.fromOnClearClick) this.showDropdown();
    if (this.props.autoSelectOnFocus && this.props.searchable) this.selectText();
  };

  private onInputBlur = (event: FocusEvent<HTMLInputElement>) => {
    const { onInputBlur, autoSelectOnBlur, onChange } = this.props;
    if (onInputBlur) return onInputBlur(event);
    const [only, ...others] = this.state.filteredOptions;
    if (autoSelectOnBlur && only && !only.disabled && others.length === 0) onChange(only);
  };

  private onClearClick = (event: MouseEvent) => {
    preventDefaultAndStopPropagation(event);
    this.fromOnClearClick = true;
    this.setState({ inputVal: '', highlightedIndex: -1, isSearching: false }, () => {
      this.focusInput();
      this.fromOnClearClick = false;
    });
    this.props.onChange('');
  };

  private onBoxClick = () => {
    this.showDropdown();
    // It rests on the box, and has to move to come to a row.
    this.isPointerResting = false;
  };

  private scrollList = (event: WheelEvent) => {
    if (!this.listRef.current) return;
    event.preventDefault();
    this.listRef.current.scrollBy(event.deltaY);
  };

  private onRowEnter = (index: number) => {
    if (!this.isPointerResting) this.setState({ highlightedIndex: index });
  };

  private onRowPointerMove = (index: number) => {
    if (!this.isPointerResting) return;
    this.isPointerResting = false;
    this.setState({ highlightedIndex: index });
  };

  private onRowPress = (index: number) => {
    this.isPointerResting = false;
    this.setState({ highlightedIndex: index, mouseDownIndex: index });
    // The button may be released elsewhere, as on the input, which stops the event.
    window.addEventListener('mouseup', this.onRelease, { capture: true, once: true });
  };

  private onRelease = () => this.setState({ mouseDownIndex: -1 });

  private onRowClick = (index: number, isFromCheckbox: boolean) => {
    this.setState({ mouseDownIndex: -1 });
    this.selectRow(index, !isFromCheckbox);
  };

  private onSelectGroupAll = ({ groupValue }: SelectRow) =>
    this.props.onSelectGroupAll?.(
      this.state.options.filter((option) => option.groupValue === groupValue),
    );

  private getRow = (index: number) => this.state.filteredOptions[index];

  private readonly inputHandlers = {
    onChange: this.onInputChange,
    onFocus: this.onFocus,
    onBlur: this.onInputBlur,
    onKeyDown: this.onInputKeyDown,
  };

  private readonly rowHandlers = {
    onEnter: this.onRowEnter,
    onPointerMove: this.onRowPointerMove,
    onPress: this.onRowPress,
    onClick: this.onRowClick,
  };

  override render() {
    const { props, state, labelId } = this;
    const { label, errors, secondaryText, style, forwardedRef, shouldHideOnClickOutside } = props;
    const isShown = this.isListShown();
    const listId = `${labelId}-list`;
    const errorId = `${labelId}-errors`;
    const highlightedIndex =
      state.mouseDownIndex < 0 ? state.highlightedIndex : state.mouseDownIndex;

    return (
      <FieldWrapper ref={forwardedRef} style={style}>
        <FieldLabel id={labelId} htmlFor={props.inputId}>
          {label}
        </FieldLabel>
        <OutsideHandler
          enable={state.isOpen && shouldHideOnClickOutside}
          excludeRef={this.popoverRef}
          style={FULL_WIDTH}
          onClickOutside={this.settle}
        >
          {this.takesEscape() && <EscapeLayer onEscape={this.hideDropdown} field={this.inputRef} />}
          <Popover.Root open={isShown}>
            <Popover.Anchor asChild>
              <SelectBox
                field={props}
                inputVal={state.inputVal}
                selectedOption={state.selectedOption}
                isOpen={state.isOpen}
                inputStyle={state.inputStyle}
                inputRef={this.inputRef}
                referenceElement={this.referenceElement}
                labelId={labelId}
                errorId={errorId}
                listId={isShown ? listId : undefined}
                activeId={
                  isShown && highlightedIndex >= 0 ? `${listId}-${highlightedIndex}` : undefined
                }
                inputHandlers={this.inputHandlers}
                onOpen={this.onBoxClick}
                onClose={this.hideDropdown}
                onClear={this.onClearClick}
              />
            </Popover.Anchor>
            <ListContext
              value={{
                getRow: this.getRow,
                id: listId,
                rowCount: this.getRowCount(),
                groupStartIndices: state.groupStartIndices,
                cache: state.cache,
                highlightedIndex,
                scrollToIndex: state.scrollToIndex,
                gap: props.gapBetweenItems,
                createPrefix: props.createPrefix,
                rowLabelSize: props.rowLabelSize,
                rowHandlers: this.rowHandlers,
                onSelectGroupAll: props.onSelectGroupAll && this.onSelectGroupAll,
                listRef: this.listRef,
              }}
            >
              <OptionPopover
                container={props.containerRef?.current}
                side={props.optionsPlacement}
                alignOffset={props.alignOffset}
                width={props.width}
                maxHeight={getHeight(props, isShown ? this.inputRef.current : null)}
                popoverRef={this.popoverRef}
              />
            </ListContext>
          </Popover.Root>
        </OutsideHandler>
        <FieldErrors id={errorId} errors={errors} />
        {secondaryText && <SecondaryText>{secondaryText}</SecondaryText>}
      </FieldWrapper>
    );
  }
}
