import {
  type CSSProperties,
  type KeyboardEvent,
  type MouseEvent,
  type Ref,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { Editor } from 'slate';
import type { NotesMeta } from '@/libs/types/notesMeta';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { FieldWrapper } from '../../Input/styles';
import { FieldLabel } from '../../Label';
import type { VirtualListHandle } from '../../VirtualList/VirtualListHandle';
import { focusAtEnd, linkifyOnKeyDown } from './commands';
import {
  Element,
  ReziseHandleWrapper,
  RichTextSurface,
  StyledInput,
  StyledInputContainer,
  StyledTextAreaWrapper,
  useMentions,
} from './components';
import { MentionList } from './components/MentionList';
import type { RichTextChange } from './components/RichTextSurface';
import { useMentionItems } from './components/useMentionItems';
import { useNotesEditor } from './components/useNotesEditor';
import { filter } from './utils';
import type { NotesValue } from './utils/getInitialValue';

export interface RichTextHandle {
  editor: Editor;
  /** On the next tick, with the caret at the end. */
  focus(): void;
}

export interface RichTextProps {
  ref?: Ref<RichTextHandle>;
  className?: string;
  style?: CSSProperties;
  inputClassName?: string;
  label?: string;
  placeholder?: string;
  /** Changes of it are ignored while the user is in the editor, unless it `isUntouched`. */
  value?: NotesValue;
  /** Whoever is in the editor has written nothing yet. */
  isUntouched?: boolean;
  valueMeta?: NotesMeta;
  readOnly?: boolean;
  /** Of the notes text, in UTF-16 code units. */
  maxLength?: number;
  /** Hears of every change while the user is in the editor, and once more when they leave it. */
  onChange?: (change: RichTextChange) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  onKeyDown?: (event: KeyboardEvent) => void;
  onTabKey?: (event: KeyboardEvent) => void;
  autoFocus?: boolean;
  textColor?: string;
  background?: string;
  mentionsEnabled?: boolean;
  /** Who or what can be mentioned; without it, the people with accounts. */
  mentionsData?: readonly object[] | null;
  mentionsTrigger?: string;
  mentionsValueField?: string;
  mentionsWithAvatar?: boolean;
}

/** The notes field: plain text in which addresses are links and people can be mentioned. */
const RichText = ({
  ref,
  className,
  style,
  inputClassName,
  label = '',
  placeholder = '',
  value = '',
  isUntouched = false,
  valueMeta = null,
  readOnly = false,
  maxLength = 1500,
  onChange,
  onFocus,
  onBlur,
  onKeyDown,
  onTabKey,
  autoFocus = false,
  textColor,
  background,
  mentionsEnabled = false,
  mentionsData = null,
  mentionsTrigger = '@',
  mentionsValueField = 'name',
  mentionsWithAvatar = true,
}: RichTextProps) => {
  const focused = useRef(false);
  const [isFocused, setIsFocused] = useState(false);
  const { editor, initialDocument, isPlainText } = useNotesEditor(
    value,
    valueMeta,
    maxLength,
    focused,
    isUntouched,
  );

  const list = useRef<VirtualListHandle>(null);
  const mentions = useMentions(
    filter,
    mentionsEnabled,
    useMentionItems(mentionsEnabled, mentionsData),
    mentionsTrigger,
    mentionsValueField,
    list,
    editor,
  );

  const focusLater = () => {
    setTimeout(() => focusAtEnd(editor));
  };
  useImperativeHandle(ref, () => ({ editor, focus: focusLater }));

  const frame = useRef<HTMLDivElement>(null);
  const resizeHandle = useRef<HTMLDivElement>(null);
  const handleFramePress = ({ target }: MouseEvent) => {
    // The text fills neither of the two; a press beside it is meant for it.
    const isBesideText = target === frame.current || target === resizeHandle.current;
    if (isBesideText && !readOnly) focusLater();
  };

  const handleChange = (change: RichTextChange) => {
    onChange?.(change);
    if (mentionsEnabled) mentions.handleChange();
  };

  const handleKeyDown = (event: KeyboardEvent) => {
    onKeyDown?.(event);
    if (mentionsEnabled) mentions.handleKeyDown(event);
    linkifyOnKeyDown(event, editor);
  };

  return (
    <>
      <StyledInputContainer className={className} style={style}>
        <FieldWrapper>
          <FieldLabel>{label}</FieldLabel>
          <StyledTextAreaWrapper
            ref={frame}
            className={joinClasses(isFocused && 'focused')}
            readOnly={readOnly}
            background={background}
            textColor={textColor}
            withValue={Boolean(value?.length)}
            onMouseDown={handleFramePress}
          >
            <ReziseHandleWrapper ref={resizeHandle}>
              <StyledInput>
                <RichTextSurface
                  className={inputClassName}
                  editor={editor}
                  value={initialDocument}
                  isPlainText={isPlainText}
                  label={label}
                  placeholder={placeholder}
                  readOnly={readOnly}
                  autoFocus={autoFocus}
                  focused={focused}
                  renderElement={Element}
                  onKeyDown={handleKeyDown}
                  onTabKey={onTabKey}
                  onFocus={() => {
                    setIsFocused(true);
                    onFocus?.();
                  }}
                  onTabFocus={() => focusAtEnd(editor)}
                  onBlur={() => {
                    setIsFocused(false);
                    onBlur?.();
                  }}
                  onChange={handleChange}
                />
              </StyledInput>
            </ReziseHandleWrapper>
          </StyledTextAreaWrapper>
        </FieldWrapper>
      </StyledInputContainer>
      {mentionsEnabled && (
        <MentionList
          editor={editor}
          listRef={list}
          mentions={mentions}
          field={mentionsValueField}
          withAvatar={mentionsWithAvatar}
        />
      )}
    </>
  );
};

export default RichText;
