import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import IconClose from '../Icons/Icon/IconClose';
import { Tag } from './Tag';

test.each([false, true])(
  'a click on the icon goes on to the tag (a button: %s)',
  async (interactive) => {
    const calls: string[] = [];
    const { user } = renderInKit(
      <Tag
        interactive={interactive}
        icon={IconClose}
        clickIconCallback={() => calls.push('icon')}
        onClick={() => calls.push('tag')}
      >
        Design
      </Tag>,
    );
    await user.click(screen.getByTestId('RemoveTag'));
    expect(calls).toEqual(['icon', 'tag']);
    await user.click(screen.getByText('Design'));
    expect(calls).toEqual(['icon', 'tag', 'tag']);
  },
);
