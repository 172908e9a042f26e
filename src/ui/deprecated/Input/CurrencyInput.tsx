/*
 * Wraps InputField for amounts of money and keeps out characters that are neither digits nor
 * separators of the configured locale. Inserted text is filtered before it lands; what slips past
 * that is undone in the change handler, which otherwise passes the event on. The owner keeps the
 * value, so both the shown text and the text to go back to come from the props.
 */
import { type ChangeEvent, Component } from 'react';
import type { RightsUser } from '@/common/lib/acl/types';
import { isAmountEmpty } from '@/common/lib/budget';
import { getNumberSeparators } from '@/common/lib/budget/helpers/getNumberSeparators';
import { getIsCurrencyPrefix } from '@/common/lib/currency';
import { userCanSeeBudgets } from '@/common/selectors/projects/budgetRights';
import { config } from '@/libs/config/config';
import { filterInsertedText } from './filterInsertedText';
import { InputField } from './InputField';
import type { InputFieldProps } from './InputFieldProps';

interface CurrencyInputProps
  extends Omit<InputFieldProps, 'ariaLabel' | 'onKeyDown' | 'onKeyPress' | 'onPaste'> {
  currentUser: RightsUser & { locale: string; currency_symbol?: string | null };
  /** The text "0" is an amount, not an empty field. */
  allowZero?: boolean;
  /**
   * Also serves as the aria-label of the input.
   */
  label?: string;
}

/** Takes back the last edit; the next one goes on from where it was made. */
const restoreText = (input: HTMLInputElement, text: string) => {
  const { value, selectionEnd } = input;
  // With "125" shown, an "é" typed after the 2 gives "12é5" and a caret at 3; the text grew by
  // one, so the caret goes back to 2.
  const caret = Math.max((selectionEnd ?? 0) - Math.max(value.length - text.length, 0), 0);
  input.value = text;
  // Has to follow the assignment, which may move the caret.
  input.setSelectionRange(caret, caret);
};

/** A field for an amount of money; there is none for those who may not see budgets. */
export class CurrencyInput extends Component<CurrencyInputProps> {
  static _styles = InputField._styles;

  private readonly separators = getNumberSeparators(config.locale);

  private countForeignCharacters(text: string) {
    const { decimal, thousand } = this.separators;
    return [...text].filter(
      (character) => !/\d/.test(character) && character !== decimal && character !== thousand,
    ).length;
  }

  /**
   * React attaches the inner input before this ref, so field.input is there on mount. On unmount
   * the field is null.
   */
  private attachField = (field: InputField | null) => {
    if (!field?.input) return;
    filterInsertedText(field.input, (text) => (this.countForeignCharacters(text) ? '' : text));
  };

  /** Composed letters can't be refused before they are there. */
  private handleChange = (event: ChangeEvent<HTMLInputElement>) => {
    const shownText = this.getShownText();
    const { value } = event.target;
    // Comparing counts leaves foreign characters that came with the value alone: "-5" can still
    // become "-57".
    if (this.countForeignCharacters(value) > this.countForeignCharacters(shownText)) {
      restoreText(event.target, shownText);
    } else {
      this.props.onChange?.(event);
    }
  };

  private getShownText() {
    const { value, allowZero = false } = this.props;
    return isAmountEmpty(value, allowZero) ? '' : String(value);
  }

  override render() {
    const { currentUser, allowZero, placeholder, ...rest } = this.props;
    if (!userCanSeeBudgets(currentUser)) return null;

    const symbolSide = getIsCurrencyPrefix(currentUser.locale) ? 'prefix' : 'suffix';
    const text = this.getShownText();
    return (
      <InputField
        {...{ [symbolSide]: currentUser.currency_symbol }}
        {...rest}
        ref={this.attachField}
        ariaLabel={rest.label}
        value={text}
        placeholder={placeholder ?? (text ? '' : '0')}
        onChange={this.handleChange}
      />
    );
  }
}
