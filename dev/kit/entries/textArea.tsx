/*
 * Shows the text area in its states, for the eye and for the checks. `Field` acts as the owner:
 * reported text goes into its state, back in as the value and out as `data-text`.
 */
import { type ComponentProps, useState } from 'react';
import { StyledParagraph, StyledTextAreaWrapper } from '@/ui/deprecated/TextArea/styles';
import { TextAreaField } from '@/ui/deprecated/TextArea/TextAreaField';
import type { Entry } from '../Entry';

type Props = Omit<ComponentProps<typeof TextAreaField>, 'ref' | 'onChange'>;

const Field = (props: Props) => {
  // The given `value` is just the start; later changes to that prop are not followed.
  const [text, setText] = useState(props.value ?? '');
  return (
    <div style={{ width: 330 }} data-text={text}>
      <TextAreaField {...props} value={text} onChange={setText} />
    </div>
  );
};

/**
 * Tries where links end: one before a comma, one before a full stop, beside a mail address and a
 * word in angle brackets.
 */
const NOTES = `The shop is at www.example.com/shop, the fonts at https://example.com/inter.
Ask ines@example.com about <print>.`;

export default {
  title: 'Text area',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    empty: <Field label="Notes" />,
    'in use': (
      <StyledTextAreaWrapper isFocused style={{ width: 330 }}>
        <StyledParagraph>Page templates</StyledParagraph>
      </StyledTextAreaWrapper>
    ),
    'with links': <Field label="Linked" value={NOTES} />,
    maxLength: <Field label="Ten characters" value="Templates!" maxLength={10} />,
    loading: <Field label="Loading" value="Page templates for the new shop and the blog" loading />,
    noBorder: <Field label="No border" value="Page templates" noBorder />,
    'readOnly, noBorder': <Field label="Read only" value={NOTES} readOnly noBorder />,
  },
} satisfies Entry;
