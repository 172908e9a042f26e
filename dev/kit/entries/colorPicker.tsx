/*
 * Shows the colour picker at three depths: the whole field, the dropdown behind a trigger of one's
 * own, and the bare menu. Each is controlled, so a small component around it holds the value and
 * hands it back after a change. The swatches stand alone and only show their looks.
 */
import { useState } from 'react';
import { DEFAULT_PALETTE } from '@/libs/constants/colors';
import { noop } from '@/libs/utils/noop';
import { Button } from '@/ui/components/Button/Button';
import { ColorPicker, ColorPickerDropdown, ColorTrigger } from '@/ui/deprecated/ColorPicker';
import { ColorPickerMenu } from '@/ui/deprecated/ColorPicker/ColorPickerMenu';
import type { Entry } from '../Entry';

/**
 * Colours are written as bare hex digits, without "#". The checks choose 34c754 by its name.
 */
const CLIENT_COLORS = [
  'd23197',
  '067a6f',
  'ffb224',
  '3451b2',
  '793aaf',
  '34c754',
  'ed5f00',
  '0078a1',
  '242c39',
];

/**
 * The output stands beside the picker in the same box; the checks find a field by it and read the
 * value there.
 */
const Field = ({ color = '', ...props }: { color?: string; highContrast?: boolean }) => {
  const [value, setValue] = useState(color);
  return (
    <div style={{ display: 'flex', alignItems: 'end', gap: 16, width: 160 }}>
      <ColorPicker
        {...props}
        value={value}
        onChange={setValue}
        clientColors={CLIENT_COLORS}
        recentColors={['f7ce00', 'd24023']}
      />
      <output>{value}</output>
    </div>
  );
};

const Dropdown = () => {
  const [value, setValue] = useState('067a6f');
  return (
    <ColorPickerDropdown value={value} onChange={setValue} disableCustomColors>
      <Button appearance="secondary-mirl">Colour of the project</Button>
    </ColorPickerDropdown>
  );
};

/**
 * There is no dropdown here to close or steer, so `onSelect` and `handleKeyDown` do nothing. The
 * props come last: a `value` passed in would replace the held one.
 */
const Menu = (props: Partial<Parameters<typeof ColorPickerMenu>[0]>) => {
  const [value, setValue] = useState('067a6f');
  return (
    <ColorPickerMenu
      value={value}
      colors={DEFAULT_PALETTE}
      onChange={setValue}
      onSelect={noop}
      handleKeyDown={noop}
      {...props}
    />
  );
};

/**
 * Keep the first two fields first and in this order, as the checks address them by position.
 */
export default {
  title: 'Colour picker',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    'with a colour': <Field color="3451b2" />,
    'without a colour': <Field />,
    highContrast: <Field color="FF6D00" highContrast />,
    swatches: (
      <>
        <ColorTrigger color="3451b2" aria-label="Blue" />
        <ColorTrigger color="3451b2" aria-label="Blue, chosen" aria-selected />
        <ColorTrigger color="3451b2" aria-label="Blue, large" size="lg" />
      </>
    ),
    'behind another trigger': <Dropdown />,
    menu: <Menu clientColors={CLIENT_COLORS} recentColors={['f7ce00', 'd24023']} />,
    'menu, disableCustomColors': <Menu disableCustomColors />,
  },
} satisfies Entry;
