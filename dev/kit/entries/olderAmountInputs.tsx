/*
 * Shows the deprecated currency and hours inputs, with small owners that keep the value in state
 * so that the fields can be edited.
 */
import { useState } from 'react';
import { CurrencyInput, HoursInput } from '@/ui/deprecated/Input';
import type { Entry } from '../Entry';

const USER = { account_tid: 1, locale: 'en-US', currency_symbol: '$' } as const;

/**
 * The locale doubles as the label, by which the checks find the field. Two amounts are called
 * en-US, and the checks take the first, so the empty one has to stay in front.
 */
const Amount = ({ locale = 'en-US', start = '' }) => {
  const [amount, setAmount] = useState(start);
  return (
    <div style={{ width: 160 }}>
      <CurrencyInput
        currentUser={{ ...USER, locale }}
        label={locale}
        value={amount}
        onChange={(event) => setAmount(event.target.value)}
      />
    </div>
  );
};

/**
 * The state also admits an empty string, for a field without a number.
 */
const Hours = ({ start }: { start: number }) => {
  const [hours, setHours] = useState<number | ''>(start);
  return (
    <div style={{ width: 100 }}>
      <HoursInput value={hours} suffix="h" onChange={setHours} onBlur={() => {}} />
    </div>
  );
};

export default {
  title: 'Amounts and hours',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    CurrencyInput: [
      <Amount key="empty" />,
      <Amount key="filled" start="1,250.50" />,
      <Amount key="suffix" locale="de-DE" start="1,250.50" />,
    ],
    HoursInput: <Hours start={7.5} />,
  },
} satisfies Entry;
