import { screen } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { BaseEntityLayer } from './BaseEntityLayer';

test('a warning goes before the plain tooltip, and the layer’s element stays in reach', () => {
  const layer = createRef<HTMLDivElement>();
  renderInKit(
    <BaseEntityLayer
      ref={layer}
      data-tavroid="task-1"
      tooltipProps={{ open: true, content: 'Page templates' }}
      tooltipWithWarningProps={{
        enabled: true,
        shouldWarningBeVisible: true,
        shouldWarningForcedToBeHidden: false,
        warningMessage: 'This day is locked',
      }}
    />,
  );
  expect(screen.getByRole('tooltip').textContent).toContain('This day is locked');
  expect(screen.queryByText('Page templates')).toBeNull();
  expect(layer.current?.dataset.tavroid).toBe('task-1');
});
