/*
 * Shows text inputs and number inputs, most of them uncontrolled. The labels "Hours" and "Owned"
 * are the names by which the checks find their fields.
 */
import { useState } from 'react';
import { InputNumber, InputText } from '@/ui/deprecated/Kestova/Inputs';
import type { Entry } from '../Entry';

/**
 * Holds the typed text, not a number. On the way to "8.5" the field passes through "8.", which
 * would lose its point if it were turned into a number and back.
 */
const OwnedNumber = () => {
  const [hours, setHours] = useState('8');
  return (
    <InputNumber value={hours} onChange={setHours} aria-label="Owned" style={{ width: 120 }} />
  );
};

export default {
  title: 'Text and number inputs',
  group: 'Design system',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    text: <InputText defaultValue="Page templates" aria-label="Task" style={{ width: 120 }} />,
    empty: <InputText placeholder="Task" aria-label="Task" style={{ width: 120 }} />,
    off: (
      <InputText defaultValue="Page templates" disabled aria-label="Task" style={{ width: 120 }} />
    ),
    'number, 1 to 24': (
      <InputNumber
        defaultValue="7.5"
        min={1}
        max={24}
        alignment="right"
        aria-label="Hours"
        style={{ width: 120 }}
      />
    ),
    'number of an owner': <OwnedNumber />,
  },
} satisfies Entry;
