import type { ComponentProps, CSSProperties, MouseEvent, MouseEventHandler, Ref } from 'react';
import { preventDefaultAndStopPropagation } from '@/libs/web/events';
import Search from '../Icons/icon-search';
import { InputPrefix, InputSuffix } from '../Input/styles';
import IconArrowDown from '../Kestova/Icons/Icon/IconArrowDown';
import IconClose from '../Kestova/Icons/Icon/IconClose';
import { ClearSelectedOptions, EndIcon, StyledInputWrapper } from './styles';
import type { SelectRow, VirtualSelectProps } from './VirtualSelectProps';

type SelectBoxProps = {
  field: VirtualSelectProps;
  inputVal: string;
  selectedOption?: SelectRow;
  isOpen: boolean;
  inputStyle?: CSSProperties;
  inputRef: Ref<HTMLInputElement>;
  referenceElement: Ref<HTMLSpanElement>;
  labelId: string;
  errorId: string;
  /** Of the list, while it is shown, and of the highlighted row. */
  listId?: string;
  activeId?: string;
  inputHandlers: ComponentProps<'input'>;
  onOpen: () => void;
  onClose: () => void;
  onClear: MouseEventHandler;
  ref?: Ref<HTMLDivElement>;
};

const canClear = (
  { hideClearIcon, nonNullable, creatable, value }: VirtualSelectProps,
  selectedOption?: SelectRow,
) => {
  if (hideClearIcon || nonNullable) return false;
  return selectedOption ? !selectedOption.hideClearIcon : !!creatable && !!value;
};

/** A press beside the input leaves the focus where it is. */
const keepFocus = (event: MouseEvent) => {
  if (!(event.target instanceof HTMLInputElement)) event.preventDefault();
};

export const SelectBox = ({
  field,
  inputVal,
  selectedOption,
  isOpen,
  inputStyle,
  inputRef,
  referenceElement,
  labelId,
  errorId,
  listId,
  activeId,
  inputHandlers,
  onOpen,
  onClose,
  onClear,
  ref,
  ...anchorProps
}: SelectBoxProps) => {
  const { searchable, autoSize, disabled, onInputMouseDown } = field;
  const shown = field.hideSelectedIcon ? undefined : selectedOption;
  const prefix = shown?.icon ?? field.prefix;
  const suffix = shown?.iconRight ?? field.suffix;

  return (
    <StyledInputWrapper
      {...anchorProps}
      ref={ref}
      data-testid={field['data-testid']}
      style={field.inputWrapperStyle}
      $isColored={field.appearance === 'color'}
      $minWidth={field.minWidth}
      $medium={field.size !== 'large'}
      $large={field.size === 'large'}
      minHeight={field.inputHeight}
      $disabled={disabled}
      hasError={!!field.errors?.length}
      isFocused={isOpen}
      acceptsKeystroke={!searchable}
      noBorder={field.noBorder}
      noPadding={field.noPadding}
      autoSize={autoSize}
      ellipsis={field.ellipsis}
      isStaticPlaceholder={field.isStaticPlaceholder}
      onMouseDown={keepFocus}
      onClick={onOpen}
    >
      {field.children}
      {prefix && <InputPrefix isIcon={!field.prefix}>{prefix}</InputPrefix>}
      <div className="input-container">
        <input
          {...inputHandlers}
          ref={inputRef}
          id={field.inputId}
          // biome-ignore lint/a11y/noAutofocus: callers ask for it where the field is what a dialog is for
          autoFocus={field.autoFocus}
          style={inputStyle}
          value={inputVal}
          placeholder={selectedOption ? '' : field.placeholder}
          type={field.type}
          min={field.min}
          max={field.max}
          step={field.step}
          maxLength={field.maxLength}
          readOnly={!searchable}
          autoComplete="off"
          data-lpignore="true"
          role="combobox"
          aria-label={field['aria-label']}
          aria-labelledby={field.label ? labelId : undefined}
          aria-invalid={!!field.errors?.length || undefined}
          aria-describedby={field.errors?.length ? errorId : undefined}
          aria-autocomplete="list"
          aria-expanded={!!listId}
          aria-controls={listId}
          aria-activedescendant={activeId}
          onMouseDown={onInputMouseDown}
          onMouseUp={preventDefaultAndStopPropagation}
        />
        {autoSize && (
          <span ref={referenceElement} className="measure-this" aria-hidden>
            {inputVal}
          </span>
        )}
        {suffix && <InputSuffix>{suffix}</InputSuffix>}
        {canClear(field, selectedOption) && (
          <ClearSelectedOptions
            type="button"
            className="icon icon-close"
            tabIndex={-1}
            aria-label="Clear value"
            onClick={onClear}
          >
            <IconClose />
          </ClearSelectedOptions>
        )}
        {!field.hideDropdownIcon &&
          (field.icon === 'search' ? (
            <EndIcon className="icon" onMouseDown={onInputMouseDown}>
              <Search />
            </EndIcon>
          ) : (
            <EndIcon
              className="icon icon-down"
              data-testid="toggle-select"
              onMouseDown={onInputMouseDown}
              onClick={onClose}
            >
              <IconArrowDown />
            </EndIcon>
          ))}
      </div>
    </StyledInputWrapper>
  );
};
