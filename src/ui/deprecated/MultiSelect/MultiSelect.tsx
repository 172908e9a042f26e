/*
 * Shows the caller's values as tags inside a select's box and turns what the user does there into
 * `onAdd`, `onRemove` and `onReplace` calls. It keeps no copy of the values; its state is the id
 * of the highlighted tag, from which each render finds the tag again. A highlighted tag is what
 * the next choice replaces, given `onReplace`, and what Backspace or Delete removes, given
 * `keyboardHighlight`. Keys, focus and choices arrive through the select's handlers, and the
 * `select` ref leads back to its input and dropdown.
 */
import {
  type ComponentProps,
  type KeyboardEvent,
  type MouseEvent,
  useMemo,
  useRef,
  useState,
} from 'react';
import { collate } from '@/common/lib/sort';
import { OutsideHandler } from '@/ui/components/OutsideHandler/OutsideHandler';
import IconClose from '../Kestova/Icons/Icon/IconClose';
import type { SelectOption } from '../VirtualSelect/SelectOption';
import type { OptionGroup, SelectInstance, SelectRow } from '../VirtualSelect/VirtualSelectProps';
import { VirtualSelectWithRef } from '../VirtualSelect/VirtualSelectWithRef';
import { LabelWrapper, MultiSelectContainer, TokenWrapper } from './styles';

interface ChosenValue {
  value?: string | number;
  label: string;
  color?: string;
  /** Its tag has no icon to remove it with. */
  static?: boolean;
}

/** What can be chosen can stand among the chosen values. */
type Option = SelectOption & ChosenValue;
type ChosenOption = SelectRow & ChosenValue;

/**
 * `MultiSelect` sets these itself, so a caller can't pass them.
 */
type OwnHandlers =
  'onChange' | 'onEmptyBackspace' | 'onInputKeyDown' | 'onInputMouseDown' | 'onFocus';

type MultiSelectProps<Value extends ChosenValue> = Omit<
  ComponentProps<typeof VirtualSelectWithRef>,
  OwnHandlers | 'vsRef' | 'value' | 'label' | 'children' | 'options' | 'groupedOptions'
> & {
  options?: readonly Option[];
  groupedOptions?: readonly OptionGroup<Option>[];
  values: readonly Value[];
  label?: string;
  hideLabel?: boolean;
  /** By their labels; else the tags stand as given. */
  sort?: boolean;
  /** The arrow keys walk from the empty input through the tags. */
  keyboardHighlight?: boolean;
  onAdd: (option: ChosenOption) => void;
  onRemove: (value: Value) => void;
  /** With it, a choice takes the place of the highlighted tag; a single tag is highlighted on the way in. */
  onReplace?: (value: Value, option: ChosenOption) => void;
};

/**
 * Without a value the label identifies the tag. Ids have to differ among the tags, as they are
 * also the React keys. A value of 0 counts, since `??` passes over only null and undefined.
 */
const getId = ({ value, label }: ChosenValue) => value ?? label;

const compareLabels = (one: ChosenValue, other: ChosenValue) =>
  collate(one.label.toLowerCase(), other.label.toLowerCase());

/** A field for several values. They are the caller's: each change is asked of it. */
export const MultiSelect = <Value extends ChosenValue>({
  values,
  size = 'medium',
  label,
  hideLabel = false,
  sort = true,
  keyboardHighlight = false,
  onAdd,
  onRemove,
  onReplace,
  ...selectProps
}: MultiSelectProps<Value>) => {
  const name = label || 'Tags';
  // `toSorted` copies, so the caller's array keeps its order.
  const tags = useMemo(() => (sort ? values.toSorted(compareLabels) : values), [values, sort]);
  // Not its position: the caller may change the values at any time.
  const [highlightedId, setHighlightedId] = useState<string | number>();
  const select = useRef<SelectInstance>(null);
  const skipsNextFocus = useRef(false);

  // -1 when nothing is highlighted or the caller has dropped that value; the tag is then undefined
  // and the highlight lapses by itself.
  const highlightedIndex = tags.findIndex((tag) => getId(tag) === highlightedId);
  const highlightedTag = tags[highlightedIndex];
  const singleTag = onReplace && tags.length === 1 ? tags[0] : undefined;

  const highlight = (tag?: Value) => setHighlightedId(tag && getId(tag));

  const remove = (tag: Value) => {
    if (tag === highlightedTag) highlight();
    onRemove(tag);
  };

  const returnToInput = () => {
    select.current?.focusInput();
    select.current?.showDropdown();
  };

  const handleChange = (option: SelectRow | '') => {
    if (!option) return;
    const chosen = option as ChosenOption;
    if (highlightedTag && onReplace) onReplace(highlightedTag, chosen);
    else onAdd(chosen);
    highlight();
  };

  const handleEmptyBackspace = () => {
    // The last as shown, which under `sort` is the last by label and not the latest added.
    const last = tags.at(-1);
    if (last) remove(last);
  };

  const handleArrow = (direction: -1 | 1) => {
    // With three tags and none highlighted, left goes from 3 to index 2; left on index 0 stays
    // there. Right on index 2 gives 3, hence no tag, and the input takes over again.
    const from = highlightedTag ? highlightedIndex : tags.length;
    const next = tags[Math.max(0, from + direction)];
    highlight(next);
    if (direction < 0) select.current?.hideDropdown();
    else if (!next) returnToInput();
  };

  /** Tells whether the key was meant for the tags. */
  const handleKeyDown = (event: KeyboardEvent) => {
    const isArrow = event.key === 'ArrowLeft' || event.key === 'ArrowRight';
    if (isArrow && tags.length && select.current?.state.inputVal === '') {
      event.preventDefault();
      handleArrow(event.key === 'ArrowLeft' ? -1 : 1);
      return true;
    }
    // A key that gets this far drops the highlight, yet `highlightedTag` still holds the tag of
    // this render, so it can be removed below.
    highlight();
    if (!highlightedTag || (event.key !== 'Backspace' && event.key !== 'Delete')) return false;
    onRemove(highlightedTag);
    returnToInput();
    return true;
  };

  const handleFocus = () => {
    // A mouse press in the input sets the flag beforehand, so that the focus it brings doesn't
    // highlight the single tag.
    if (!skipsNextFocus.current && singleTag) highlight(singleTag);
    skipsNextFocus.current = false;
  };

  const renderTag = (tag: Value) => {
    const handleRemove = (event: MouseEvent) => {
      // Else the click would go on to the tag's own `onClick` and highlight what is being removed.
      event.stopPropagation();
      remove(tag);
    };
    const handleClick = () => {
      highlight(tag);
      returnToInput();
    };

    return (
      <OutsideHandler
        key={getId(tag)}
        noWrapper
        enable={!!singleTag}
        // A click on an option comes next, and has to find the tag highlighted.
        onClickOutside={() => setTimeout(highlight)}
      >
        <TokenWrapper
          appearance="dynamic"
          size="large"
          color={tag.color}
          icon={tag.static ? undefined : IconClose}
          trailingIcon
          clickIconCallback={handleRemove}
          border={tag === highlightedTag}
          isClickable={!!singleTag}
          onClick={singleTag && handleClick}
        >
          {tag.label}
        </TokenWrapper>
      </OutsideHandler>
    );
  };

  // `selectProps` come after defaults such as `maxLength` and before the handlers: a caller may
  // change the former but not the latter.
  return (
    <MultiSelectContainer className={size} $hidesCaret={!!highlightedTag}>
      <VirtualSelectWithRef
        size={size}
        vsRef={(instance) => {
          select.current = instance;
        }}
        aria-label={hideLabel ? name : undefined}
        label={
          hideLabel ? undefined : (
            <LabelWrapper>
              <span>{name}</span>
            </LabelWrapper>
          )
        }
        maxLength={32}
        keepFocusAfterSelect
        hideClearIcon
        hideDropdownIcon
        disallowedOptions={values}
        {...selectProps}
        onChange={handleChange}
        onEmptyBackspace={handleEmptyBackspace}
        onInputKeyDown={keyboardHighlight ? handleKeyDown : undefined}
        onInputMouseDown={() => {
          skipsNextFocus.current = true;
        }}
        onFocus={handleFocus}
      >
        {tags.map(renderTag)}
      </VirtualSelectWithRef>
    </MultiSelectContainer>
  );
};

export default MultiSelect;
