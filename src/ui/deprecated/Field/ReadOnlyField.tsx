/*
 * Shows a value without letting it be edited, and picks the element by `type`. Currency leaves
 * first, with an input of its own and no wrapper from here; a phase leaves next, as a bare name.
 * The rest get a wrapper, a label if there is one, and whatever drawValue returns. Except for
 * tags, the props left over are spread on the element drawn, so a branch has to take out first
 * those that it handles itself.
 */
import type { ComponentProps, CSSProperties, HTMLAttributes, ReactNode } from 'react';
import { noop } from '@/libs/utils/noop';
import { CurrencyInput } from '../Input/CurrencyInput';
import { FieldLabel } from '../Label';
import { TokenWrapper } from '../MultiSelect/styles';
import { TextArea, type TextAreaProps } from '../TextArea/TextArea';
import { ColorCircle, PhaseName, PlainValue, ScrollableValue, Tokens } from './styles';

type TagRecord = { name?: string; label?: string; color?: string };

type FieldProps = {
  label?: ReactNode;
  /** Below the label, in pixels. */
  labelPadding?: number;
  wrapperStyle?: CSSProperties;
};

type TextProps = HTMLAttributes<HTMLDivElement> & {
  type?: 'text' | 'scrollableText' | 'phase' | 'color';
  /** For a colour its six digits, without the "#". */
  value?: string;
};

type TextAreaValueProps = Partial<TextAreaProps> & { type: 'textarea' };

type TagsProps = { type: 'tags'; value: readonly TagRecord[] };

type CurrencyProps = ComponentProps<typeof CurrencyInput> & { type: 'currency'; label?: string };

type ValueProps = TextProps | TextAreaValueProps | TagsProps;

type ReadOnlyFieldProps = (FieldProps & ValueProps) | CurrencyProps;

/**
 * An empty name falls through to the label as well: { name: '', label: 'Urgent' } reads "Urgent".
 */
const drawTag = ({ name, label, color }: TagRecord) => {
  const text = name || label;
  return (
    <TokenWrapper key={text} color={color}>
      {text}
    </TokenWrapper>
  );
};

const drawValue = (props: ValueProps) => {
  if (props.type === 'tags') return <Tokens>{props.value.map(drawTag)}</Tokens>;
  if (props.type === 'textarea') {
    const { type, ...rest } = props;
    // The spread comes last, so a caller's own readOnly or onChange stands over these.
    return <TextArea readOnly onChange={noop} {...rest} />;
  }

  const { type = 'text', value, ...rest } = props;
  switch (type) {
    case 'text':
      return <PlainValue {...rest}>{value}</PlainValue>;
    case 'scrollableText':
      return <ScrollableValue {...rest}>{value}</ScrollableValue>;
    case 'color':
      return <ColorCircle $color={value ?? ''} {...rest} />;
    default:
      // ReadOnlyField takes a phase out before it calls drawValue, so only a type that TypeScript
      // would reject gets here.
      throw new Error(`Unknown type [${type}] for ReadOnlyField`);
  }
};

/** A form's value, to be read only, in the look that it has in the kit's other fields. */
export const ReadOnlyField = (props: ReadOnlyFieldProps) => {
  if (props.type === 'currency') {
    // Without `type` taken out, "currency" would be handed to the input. A caller's `style`
    // replaces the one below whole, its margin included.
    const { type, ...rest } = props;
    return (
      <CurrencyInput
        readOnly
        noBorder
        alignLeft
        minHeight={20}
        style={{ marginBottom: 22 }}
        {...rest}
      />
    );
  }

  const { label, labelPadding = props.type === 'tags' ? 10 : 8, wrapperStyle, ...rest } = props;
  if (rest.type === 'phase') {
    const { type, value, ...blockProps } = rest;
    return <PhaseName {...blockProps}>{value}</PhaseName>;
  }
  return (
    <div style={wrapperStyle}>
      {label && (
        <FieldLabel as="div" style={{ marginBottom: labelPadding }}>
          {label}
        </FieldLabel>
      )}
      {drawValue(rest)}
    </div>
  );
};
