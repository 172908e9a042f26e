/*
 * Shows InputTime as a duration and as a clock, in its sizes and looks. OwnedTime passes each
 * reported text back as the value and writes the last report below the field, where it can be
 * read. The fields without an owner get a fixed value and no callbacks.
 */
import { useState } from 'react';
import { InputTime } from '@/ui/deprecated/InputTime';
import type { Entry } from '../Entry';

type Props = Parameters<typeof InputTime>[0];

/** Its owner keeps the text and shows what it was told last. */
const OwnedTime = ({ value = '', ...props }: Props) => {
  const [text, setText] = useState(value);
  const [told, setTold] = useState('');
  // Makes one handler for each callback, and the word tells which of them spoke last. A completed
  // 01:30 from onSubmit leaves 'submits 01:30'; a time that isn't completed gets ' …' behind it.
  // The text is stored in both cases, so half-typed times stay in the field.
  const tell = (word: string) => (time: string, isCompleted: boolean) => {
    setText(time);
    setTold(`${word} ${time}${isCompleted ? '' : ' …'}`);
  };
  return (
    <div style={{ width: 150 }}>
      <InputTime {...props} value={text} onChange={tell('shows')} onSubmit={tell('submits')} />
      <output style={{ display: 'block', height: 20 }}>{told}</output>
    </div>
  );
};

/**
 * as const keeps 'small' a literal type; as a plain string it wouldn't be checked as one
 * particular size when spread.
 */
const small = { size: 'small', fitToContent: true } as const;

export default {
  title: 'Time field',
  group: 'Older kit',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    duration: <OwnedTime label="Hours" value="07:30" timeFormat="24" min="00:01" />,
    'clock, 12 hours': <OwnedTime label="Start" value="09:05am" timeType="clock" />,
    'clock, 24 hours': <OwnedTime label="End" value="21:30" timeType="clock" timeFormat="24" />,
    'without an owner': <InputTime label="Break" value="0:45" fitToContent />,
    appearanceDisabled: <InputTime label="Break" value="00:45" fitToContent appearanceDisabled />,
    off: [
      <InputTime key="off" label="Break" value="00:45" fitToContent disabled />,
      <InputTime key="read" label="Break" value="00:45" fitToContent readOnly />,
    ],
    small: [
      <InputTime key="duration" {...small} value="07:30" />,
      <InputTime key="clock" {...small} value="12:00pm" timeType="clock" />,
    ],
    'minimal-input': (
      <div
        style={{ display: 'flex', gap: 12, borderRadius: 4, padding: 12, background: '#d3dff5' }}
      >
        <InputTime {...small} appearance="minimal-input" value="07:30" timeFormat="24" />
        <InputTime {...small} appearance="minimal-input" value="12:00pm" timeType="clock" />
      </div>
    ),
  },
} satisfies Entry;
