import {
  type CSSProperties,
  type MouseEvent,
  type ReactNode,
  type Ref,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { FieldWrapper } from '../Input/styles';
import { FieldLabel } from '../Label';
import Spinner from '../Loader';
import { StyledTextAreaWrapper } from './styles';
import { TextArea, type TextAreaProps } from './TextArea';

type TextAreaFieldProps = Omit<TextAreaProps, 'onFocus' | 'onBlur' | 'aria-labelledby'> & {
  /** Receives the text area itself, which its owner can focus. */
  ref?: Ref<TextArea>;
  label?: ReactNode;
  style?: CSSProperties;
  noBorder?: boolean;
  loading?: boolean;
};

export const TextAreaField = ({
  ref,
  label,
  style,
  noBorder,
  loading,
  readOnly,
  ...rest
}: TextAreaFieldProps) => {
  const [isFocused, setFocused] = useState(false);
  const textArea = useRef<TextArea>(null);
  useImperativeHandle(ref, () => textArea.current as TextArea);
  const labelId = useId();

  const handleMouseDown = (event: MouseEvent) => {
    // The press itself takes the focus away, and only then can the text have it.
    if (event.target === event.currentTarget) setTimeout(() => textArea.current?.focus());
  };

  return (
    <FieldWrapper style={style}>
      <FieldLabel as="div" id={labelId}>
        {label}
      </FieldLabel>
      <StyledTextAreaWrapper
        noBorder={noBorder}
        isFocused={isFocused}
        isLoading={loading}
        readOnly={readOnly}
        onMouseDown={handleMouseDown}
      >
        <TextArea
          {...rest}
          ref={textArea}
          readOnly={readOnly}
          aria-labelledby={labelId}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
        />
        {loading && <Spinner style={{ position: 'relative', zIndex: 1, marginLeft: 5 }} />}
      </StyledTextAreaWrapper>
    </FieldWrapper>
  );
};

export default TextAreaField;
