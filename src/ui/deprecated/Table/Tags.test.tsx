/*
 * Clicks two tags inside a clickable parent and checks which clicks get through to it.
 */
import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Tags } from './Tags';

test('a press stays with the tag, unless the tag has a use for it', async () => {
  const onRowClick = vi.fn();
  const onClick = vi.fn();
  const { user } = renderInKit(
    // biome-ignore lint/a11y: a card of the schedule
    <div onClick={onRowClick}>
      <Tags
        tags={[
          { label: 'Remote', name: 'R' },
          { name: 'Museum', onClick },
        ]}
      />
    </div>,
  );
  await user.click(screen.getByText('Remote'));
  expect(onRowClick).not.toHaveBeenCalled();
  // This tag has its own handler, which takes the place of the one that stops the click, so the
  // parent hears it as well.
  await user.click(screen.getByText('Museum'));
  expect(onClick).toHaveBeenCalledOnce();
  expect(onRowClick).toHaveBeenCalledOnce();
});
