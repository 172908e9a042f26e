/*
 * Shows the deprecated text field in its sizes, appearances and error, icon and affix variants,
 * along with its notice. Most states go through an owner that holds the typed text, so the fields
 * can be used and not just looked at. The focused look is drawn from the styled wrapper alone,
 * without an input, and so needs no real focus. The checks find the fields by their accessible
 * names.
 */
import { type ComponentProps, useState } from 'react';
import Search from '@/ui/deprecated/Icons/icon-search';
import { Input, InputAlert } from '@/ui/deprecated/Input';
import { InputWrapper } from '@/ui/deprecated/Input/styles';
import type { Entry } from '../Entry';

type Props = Omit<ComponentProps<typeof Input>, 'ref'>;

/**
 * The accessible name is the label if that is a string, otherwise “Task”. Since the props are
 * spread after it, an explicit ariaLabel wins: Price has no label and is still found as “Price”.
 * The value and onChange follow the spread, so typing reaches the state here, and the empty-string
 * fallback keeps the input controlled from the first render.
 */
const Field = (props: Props) => {
  const [text, setText] = useState(props.value ?? '');
  return (
    <div style={{ display: 'flex', width: 200 }}>
      <Input
        ariaLabel={typeof props.label === 'string' ? props.label : 'Task'}
        placeholder="Task"
        {...props}
        value={text}
        onChange={(event) => setText(event.target.value)}
      />
    </div>
  );
};

/**
 * One flag both shows the notice and disables the field, so closing the notice also frees the
 * field. It stays read-only throughout, which is why it needs no change handler.
 */
const Notice = () => {
  const [isOpen, setOpen] = useState(true);
  return (
    <div style={{ position: 'relative', width: 330 }}>
      <Input ariaLabel="Covered" value="Page templates" readOnly disabled={isOpen} />
      {isOpen && (
        <InputAlert onClose={() => setOpen(false)}>
          This task is linked. <a href="#olderInput">Show all</a>
        </InputAlert>
      )}
    </div>
  );
};

/** As the field looks while somebody types into it. */
const FocusedBox = (props: ComponentProps<typeof InputWrapper>) => (
  <InputWrapper $medium isFocused {...props} style={{ width: 200 }}>
    <div className="input-container">Page templates</div>
  </InputWrapper>
);

/**
 * Too long for the 200 px box around a field, so autoSize meets its limit here.
 */
const LONG = 'Page templates for the new shop, the blog and all landing pages';

/**
 * Several names are used by the checks, among them Name, Price, Clickable, Selected, Auto and
 * Long. These must stay unique as whole names within this entry, since a second match would make
 * the lookup ambiguous. “Off” and “Wrong” occur twice, which is fine as long as no check asks for
 * them. The values count as well: the checks expect “Page templates” to be selected in Clickable
 * and Selected, and “Templates” in Auto.
 */
export default {
  title: 'Text field',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    empty: <Field label="Name" inputId="name" />,
    filled: <Field label="Password" type="password" value="secret" />,
    'in use': [
      <FocusedBox key="right" />,
      <FocusedBox key="wrong" hasError />,
      <FocusedBox key="line" $underline />,
    ],
    errors: (
      <Field
        label="Wrong"
        errors={['Please fill in your password.', 'It has eight characters.']}
        secondaryText="Ask us if it is lost"
      />
    ),
    'errors, icon before them': (
      <Field ariaLabel="Marked" errors={['Please name a task.']} inlineErrorIcon skipErrorsIcon />
    ),
    off: <Field label="Off" value="Page templates" disabled />,
    readOnly: [
      <Field key="box" ariaLabel="Read only" value="Page templates" readOnly />,
      <Field key="plain" ariaLabel="Plain" value="Page templates" readOnly noBorder alignLeft />,
    ],
    'prefix and suffix': <Field ariaLabel="Price" value="40" prefix="$" suffix="per hour" />,
    icons: [
      <Field key="leading" ariaLabel="Search" icon={<Search />} />,
      <Field
        key="trailing"
        ariaLabel="Clickable"
        value="Page templates"
        icon={<Search />}
        iconPosition="trailing"
        onClickIcon={(input) => input?.select()}
      />,
    ],
    'large, xlarge': [
      <Field key="large" ariaLabel="Large" size="large" value="Page templates" />,
      <Field key="xlarge" ariaLabel="Extra large" size="xlarge" value="Templates" />,
    ],
    autoSize: [
      <Field key="short" ariaLabel="Auto" value="Templates" autoSize />,
      <Field key="long" ariaLabel="Long" value={LONG} autoSize />,
      <Field key="empty" ariaLabel="Auto, empty" autoSize />,
    ],
    suffixPositionAuto: (
      <Field ariaLabel="Followed" value="7.5" suffix="hours" suffixPositionAuto autoSize />
    ),
    underline: [
      <Field key="rest" label="Task" appearance="underline" value="Page templates" />,
      <Field key="off" label="Off" appearance="underline" value="Page templates" disabled />,
      <Field key="wrong" label="Wrong" appearance="underline" errors={['Please name a task.']} />,
    ],
    selectTextOnFocus: <Field ariaLabel="Selected" value="Page templates" selectTextOnFocus />,
    InputAlert: <Notice />,
  },
} satisfies Entry;
