/*
 * Shows the older kit's small text pieces side by side: labels in their colours, sizes and
 * weights, helper and error texts, an action and a horizontal rule. Nothing here holds state; the
 * pieces are drawn with fixed words.
 */
import Hr from '@/ui/deprecated/Hr';
import IconAlert from '@/ui/deprecated/Kestova/Icons/Icon/IconAlert';
import { ButtonLabel, FieldLabel, Label, LinkLabel } from '@/ui/deprecated/Label';
import { ActionText, ErrorText, PlainText, SecondaryText } from '@/ui/deprecated/Text';
import type { Entry } from '../Entry';

/**
 * The stack of field texts and the rules share this width, so they appear as wide as a field
 * instead of taking the width of their surroundings.
 */
const field = { width: 240 };

/**
 * The overflow reason names the two pieces whose letters stand taller than their own boxes, the
 * button label and the rule with a word in it. It needs to be kept in step with the states below.
 */
export default {
  title: 'Labels, texts and rule',
  group: 'Older kit',
  isAlwaysLight: true,
  overflowsBecause: 'a button label and a rule are lower than their letters',
  states: {
    FieldLabel: <FieldLabel>Password</FieldLabel>,
    'SecondaryText, ErrorText': (
      <div style={field}>
        <FieldLabel>Hours</FieldLabel>
        <ErrorText>
          <IconAlert size={16} /> Please add some time.
        </ErrorText>
        <ErrorText>At most 24 hours.</ErrorText>
        <SecondaryText>Logged on Friday</SecondaryText>
      </div>
    ),
    Label: [
      <Label key="plain">Since 9:00</Label>,
      <Label key="blueGrey" color="blueGrey">
        Since 9:00
      </Label>,
    ],
    LinkLabel: <LinkLabel>Choose a picture</LinkLabel>,
    ButtonLabel: [
      <ButtonLabel key="small" size="small">
        Today
      </ButtonLabel>,
      <ButtonLabel key="normalWeight" size="small" normalWeight>
        Today
      </ButtonLabel>,
      <ButtonLabel key="big" size="big">
        Today
      </ButtonLabel>,
    ],
    ActionText: <ActionText type="button">Forgot your password?</ActionText>,
    PlainText: <PlainText>Website relaunch</PlainText>,
    Hr: (
      <div style={field}>
        <Hr />
        <Hr>or</Hr>
      </div>
    ),
  },
} satisfies Entry;
