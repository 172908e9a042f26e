/*
 * Renders the field through renderInKit and checks what its types alone don't show: the distance
 * between label and value, the phase that drops its label, and the throw for an unknown type.
 */
import { screen } from '@testing-library/react';
import { type ComponentProps, createElement } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { ReadOnlyField } from './ReadOnlyField';

type Props = ComponentProps<typeof ReadOnlyField>;

// The default distance depends on the type, while a given 0 has to survive, since only undefined
// brings in a default.
test.each<[Props, string]>([
  [{ value: 'Design' }, '8px'],
  [{ value: 'Design', labelPadding: 0 }, '0px'],
  [{ type: 'tags', value: [] }, '10px'],
])('%j stands %s below its label', (props, distance) => {
  renderInKit(<ReadOnlyField {...props} label="Task" />);
  expect(screen.getByText('Task').style.marginBottom).toBe(distance);
});

test('a phase has no label', () => {
  const { container } = renderInKit(<ReadOnlyField type="phase" label="Phase" value="Second" />);
  expect(container.textContent).toBe('Second');
});

test('a type that doesn’t exist is an error, not an empty field', () => {
  // React logs an error thrown while rendering, so the console is silenced for this expected one.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const props = { type: 'number', value: '5' } as unknown as Props;
  expect(() => renderInKit(createElement(ReadOnlyField, props))).toThrow(
    'Unknown type [number] for ReadOnlyField',
  );
});
