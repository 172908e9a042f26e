import {
  type ClipboardEvent,
  Component,
  createRef,
  type FocusEvent,
  type KeyboardEvent,
  type MouseEvent,
} from 'react';
import { sanitize } from '@/common/lib/security';
import { userAgent } from '@/libs/web/detect';
import { drawLinkedText, drawPlainText, readText } from './drawText';
import { StyledParagraph } from './styles';

const ARROWS = ['ArrowLeft', 'ArrowUp', 'ArrowRight', 'ArrowDown'];
/** Also while the text is as long as it may be. */
const KEYS_AT_LIMIT = new Set(['Backspace', 'Enter', 'Escape', ...ARROWS]);

const isLink = (target: EventTarget) => target instanceof Element && !!target.closest('a');

/** As typing does, this can be undone; the command for plain text doubles empty lines. */
const insertText = (text: string) => {
  const lines = text.replace(/\n+$/, '');
  document.execCommand('insertHTML', false, sanitize(lines));
  // Only the command for a line break opens the line below it.
  for (let end = lines.length; end < text.length; end++) document.execCommand('insertLineBreak');
};

export interface TextAreaProps {
  value?: string;
  /** Hears the whole text after every edit. */
  onChange: (text: string) => void;
  /** In UTF-16 code units; 0 means no limit. */
  maxLength?: number;
  readOnly?: boolean;
  autoFocus?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Takes the Tab key where there is a `maxLength`. */
  onTabKey?: (event: KeyboardEvent<HTMLElement>) => void;
  /** The id of the element that names the field. */
  'aria-labelledby'?: string;
}

/**
 * A field for several lines of text, whose links can be followed while nobody edits it. React
 * never draws the text, since that would move the caret.
 */
export class TextArea extends Component<TextAreaProps> {
  static _styles = { StyledParagraph };
  static defaultProps = { value: '' };

  /** While it is true, the text on the page is the user's. */
  private hasFocus = false;
  private focusDelay?: ReturnType<typeof setTimeout>;
  private changeObserver?: MutationObserver;
  private readonly paragraph = createRef<HTMLParagraphElement>();

  override componentDidMount() {
    const paragraph = this.getParagraph();
    drawLinkedText(paragraph, this.getValue());
    if (userAgent === 'ie') {
      // It reports no input on such an element.
      this.changeObserver = new MutationObserver(this.reportChange);
      this.changeObserver.observe(paragraph, {
        childList: true,
        subtree: true,
        characterData: true,
      });
    }
    if (this.props.autoFocus) paragraph.focus();
  }

  override componentDidUpdate(last: TextAreaProps) {
    if (this.hasFocus || last.value === this.props.value) return;
    // Nobody will leave a field that nobody can edit, so its links come at once.
    const draw = this.props.readOnly ? drawLinkedText : drawPlainText;
    draw(this.getParagraph(), this.getValue());
  }

  override componentWillUnmount() {
    clearTimeout(this.focusDelay);
    this.changeObserver?.disconnect();
  }

  /** Makes sure that the caret stands in the text, else at its end. */
  focus = () => {
    if (this.holdsCaret()) return;
    const paragraph = this.getParagraph();
    paragraph.focus();
    this.putCaretAtEnd();
  };

  private getParagraph() {
    if (!this.paragraph.current) throw new Error('The text area is not on the page');
    return this.paragraph.current;
  }

  private getValue() {
    return this.props.value ?? '';
  }

  private holdsCaret() {
    const paragraph = this.getParagraph();
    const focusNode = getSelection()?.focusNode;
    return !!focusNode && (focusNode === paragraph || focusNode.parentNode === paragraph);
  }

  private putCaretAtEnd() {
    const selection = getSelection();
    selection?.selectAllChildren(this.getParagraph());
    selection?.collapseToEnd();
  }

  private isFull(text: string) {
    const { maxLength } = this.props;
    return !!maxLength && text.length >= maxLength;
  }

  private cut(text: string) {
    if (!this.isFull(text)) return text;
    // Half a character is none.
    return text.slice(0, this.props.maxLength).replace(/[\uD800-\uDBFF]$/, '');
  }

  private reportChange = () => {
    this.props.onChange(this.cut(readText(this.getParagraph())));
  };

  private handleKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key === 'Tab' && this.props.onTabKey) {
      this.props.onTabKey(event);
      return;
    }
    const isAllowed = event.ctrlKey || event.metaKey || KEYS_AT_LIMIT.has(event.key);
    if (!isAllowed && this.isFull(readText(event.currentTarget))) event.preventDefault();
  };

  private handlePaste = (event: ClipboardEvent<HTMLElement>) => {
    event.preventDefault();
    const paragraph = event.currentTarget;
    const pasted = event.clipboardData.getData('text/plain').replace(/\r\n?/g, '\n');
    // A copied picture mustn't delete what is selected.
    if (pasted) insertText(pasted);
    const text = readText(paragraph);
    if (!this.isFull(text)) return;
    const shortened = this.cut(text);
    getSelection()?.selectAllChildren(paragraph);
    insertText(shortened);
    // An engine may refuse the command.
    if (readText(paragraph) !== shortened) drawPlainText(paragraph, shortened);
  };

  private handleFocus = (event: FocusEvent<HTMLElement>) => {
    if (isLink(event.target)) return;
    if (userAgent === 'firefox') this.focusDelay = setTimeout(this.takeFocus, 100);
    else this.takeFocus();
  };

  private takeFocus = () => {
    this.hasFocus = true;
    this.props.onFocus?.();
  };

  private handleBlur = (event: FocusEvent<HTMLElement>) => {
    if (isLink(event.target)) return;
    clearTimeout(this.focusDelay);
    this.hasFocus = false;
    // When the whole window was left, the caret and the steps to undo wait for its return.
    if (document.hasFocus()) {
      // The page would go on showing the caret.
      if (this.holdsCaret()) getSelection()?.removeAllRanges();
      drawLinkedText(event.currentTarget, this.getValue());
    }
    this.props.onBlur?.();
  };

  /** A press on a link leaves the focus where it is: leaving the text would redraw the link. */
  private handleMouseDown = (event: MouseEvent) => {
    if (isLink(event.target)) event.preventDefault();
  };

  override render() {
    const { readOnly, maxLength, 'aria-labelledby': labelId } = this.props;
    return (
      <StyledParagraph
        {...(!readOnly && { role: 'textbox', 'aria-multiline': true, 'aria-labelledby': labelId })}
        ref={this.paragraph}
        contentEditable={!readOnly}
        onInput={this.reportChange}
        onKeyDown={maxLength ? this.handleKeyDown : undefined}
        onPaste={readOnly ? undefined : this.handlePaste}
        onFocus={this.handleFocus}
        onBlur={this.handleBlur}
        onMouseDown={this.handleMouseDown}
      />
    );
  }
}

export default TextArea;
