import { type FocusEvent, type KeyboardEvent, type RefObject, useRef } from 'react';
import { type Descendant, Editor, type RangeRef, Transforms } from 'slate';
import { IS_NODE_MAP_DIRTY } from 'slate-dom';
import { HistoryEditor } from 'slate-history';
import { Editable, ReactEditor, type RenderElementProps, Slate } from 'slate-react';
import { type NotesDocument, nodesToText } from '@/libs/notes/notesDocument';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { leaveMentionOnKeyDown } from '../commands/leaveMention';
import { linkifyDocument } from '../commands/linkifyDocument';
import { useTabFocus } from './useTabFocus';

/** What the editor tells its owner: the notes text, and the document that it comes from. */
export interface RichTextChange {
  text: string;
  children: NotesDocument;
}

type RichTextSurfaceProps = {
  className?: string;
  editor: Editor;
  /** The document at first; later ones are shown by `replaceDocument`. */
  value: Descendant[];
  /** Its only links are the addresses in its text. */
  isPlainText?: boolean;
  label?: string;
  placeholder?: string;
  readOnly?: boolean;
  autoFocus?: boolean;
  /** Whether the user is in the editor; only then are changes reported. */
  focused: RefObject<boolean>;
  renderElement: (props: RenderElementProps) => React.JSX.Element;
  onKeyDown?: (event: KeyboardEvent) => void;
  onTabKey?: (event: KeyboardEvent) => void;
  onFocus?: () => void;
  onTabFocus?: () => void;
  onBlur?: () => void;
  onChange: (change: RichTextChange) => void;
};

/** The browser's selection, where it lies in the editor. */
const getSelectedRange = (editor: Editor) => {
  const selection = getSelection();
  if (!selection?.anchorNode || !ReactEditor.hasDOMNode(editor, selection.anchorNode)) return null;
  return ReactEditor.toSlateRange(editor, selection, { exactMatch: false, suppressThrow: true });
};

/** Links in read-only notes take the focus too. */
const isSurface = (target: Element) => target.classList.contains('rich-text-surface');

/** The whole window has lost the focus, and not the notes alone. */
const isStillActive = (target: Element) => target.ownerDocument.activeElement === target;

export const RichTextSurface = ({
  className,
  editor,
  value,
  isPlainText,
  label,
  placeholder,
  readOnly,
  autoFocus,
  focused,
  renderElement,
  onKeyDown,
  onTabKey,
  onFocus,
  onTabFocus,
  onBlur,
  onChange,
}: RichTextSurfaceProps) => {
  useTabFocus(editor, onTabFocus);
  const selectionToKeep = useRef<RangeRef>(null);

  const report = () => onChange({ text: nodesToText(editor.children), children: editor.children });

  /** A press brings its own caret; a focus that a program gives brings none. */
  const placeMissingCaret = () => {
    if (!focused.current || editor.selection || getSelectedRange(editor)) return;
    Transforms.select(editor, Editor.end(editor, []));
  };

  const handleFocus = ({ target }: FocusEvent) => {
    if (!isSurface(target)) return;
    focused.current = true;
    const selection = selectionToKeep.current?.unref();
    selectionToKeep.current = null;
    if (selection) Transforms.select(editor, selection);
    setTimeout(placeMissingCaret);
    onFocus?.();
  };

  /** The framework would put a caret that stands beside the text back into it, and the focus too. */
  const forgetCaret = ({ target }: FocusEvent) => {
    // No operation, since nothing may be drawn while the focus is on its way.
    if (isSurface(target) && !isStillActive(target)) editor.selection = null;
  };

  const handleBlur = ({ target }: FocusEvent) => {
    if (!isSurface(target)) return;
    focused.current = false;
    HistoryEditor.withMerging(editor, () => linkifyDocument(editor, isPlainText));
    // Back in the window, the user writes on at the same place.
    selectionToKeep.current =
      isStillActive(target) && editor.selection ? Editor.rangeRef(editor, editor.selection) : null;
    Transforms.deselect(editor);
    onBlur?.();
    report();
  };

  /**
   * The framework follows the browser's selection later, by a timer: a quick key would miss it, or
   * have its own caret taken back when the older one is drawn.
   */
  const catchUpSelection = () => {
    // While it draws, the browser's selection is the older one.
    if (ReactEditor.isComposing(editor) || IS_NODE_MAP_DIRTY.get(editor)) return;
    const range = getSelectedRange(editor);
    if (range) Transforms.select(editor, range);
  };

  const handleKeyDown = (event: KeyboardEvent) => {
    catchUpSelection();
    leaveMentionOnKeyDown(event, editor);
    if (event.key === 'Tab') onTabKey?.(event);
    onKeyDown?.(event);
  };

  return (
    <Slate
      editor={editor}
      initialValue={value}
      onChange={() => {
        if (focused.current) report();
      }}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: hears of the focus within it, of which the framework leaves some out */}
      <div onFocus={handleFocus} onBlurCapture={forgetCaret} onBlur={handleBlur}>
        <Editable
          className={joinClasses('rich-text-surface', 'notranslate', className)}
          aria-label={label || placeholder || undefined}
          readOnly={readOnly}
          renderElement={renderElement}
          placeholder={placeholder}
          autoFocus={autoFocus}
          onKeyDown={handleKeyDown}
          onSelect={catchUpSelection}
          onCopy={catchUpSelection}
          onCut={catchUpSelection}
        />
      </div>
    </Slate>
  );
};
