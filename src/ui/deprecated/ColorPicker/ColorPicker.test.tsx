import { fireEvent, screen } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import ColorPickerDropdown from './ColorPickerDropdown';

type DropdownProps = Partial<ComponentProps<typeof ColorPickerDropdown>>;

const Owner = ({ onTold, ...props }: DropdownProps & { onTold: (color: string) => void }) => {
  const [value, setValue] = useState(props.value);
  const handleChange = (color: string) => {
    onTold(color);
    setValue(color);
  };
  return (
    <ColorPickerDropdown {...props} value={value} onChange={handleChange}>
      <button type="button">Open</button>
    </ColorPickerDropdown>
  );
};

const draw = (props: DropdownProps) => {
  const onChange = vi.fn();
  const { user } = renderInKit(<Owner {...props} onTold={onChange} />);
  const open = () => user.click(screen.getByRole('button', { name: 'Open' }));
  const choose = async (color: string) => {
    await open();
    await user.click(screen.getByRole('button', { name: `Select the ${color} color` }));
  };
  return { open, choose, onChange };
};

test('Escape goes back to the colour of the first showing, not of this one', async () => {
  const { open, choose, onChange } = draw({ highContrastDefaultColors: true });
  await choose('ff6d00');
  await choose('dc164d');
  await open();
  fireEvent.keyDown(screen.getByRole('textbox', { name: 'HEX #' }), { key: 'Escape' });
  expect(onChange.mock.calls.flat()).toEqual(['ff6d00', 'dc164d', '007bff']);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a past colour that is none ends on the first of the palette', async () => {
  const { choose, onChange } = draw({ value: '067a6f', recentColors: ['none'] });
  await choose('none');
  expect(onChange.mock.calls.flat()).toEqual(['none', '3451b2']);
});

test('shows eight colours of the client, and marks the value in either case', async () => {
  const clientColors = Array.from({ length: 10 }, (_, position) => `00000${position}`);
  const { open } = draw({ value: '067A6F', clientColors, disableCustomColors: true });
  await open();
  const swatches = screen.getAllByRole('button', { name: /^Select the/ });
  expect(swatches).toHaveLength(24 + 8);
  expect(swatches.filter((each) => each.getAttribute('aria-selected') === 'true')).toHaveLength(1);
  expect(screen.queryByRole('textbox')).toBeNull();
});
