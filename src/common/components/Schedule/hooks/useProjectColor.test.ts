// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it } from 'vitest';
import { renderHookForTest } from '@/libs/hooks/renderHookForTest';
import { ProjectStatus } from '@/libs/types/project';
import { type ColoredRecord, useProjectColor } from './useProjectColor';

/**
 * Confirmed is the one status for which the hook gives the border the background's colour; the
 * cases below turn on that.
 */
const { Draft, Tentative, Confirmed } = ProjectStatus;

/**
 * The first render has no background yet. The empty async act lets the pending calculation finish
 * and render again, so the hook's result is read from hook.current after it, not kept from before.
 */
const render = async (project?: ColoredRecord, phase?: ColoredRecord) => {
  const hook = renderHookForTest(() => useProjectColor(project, phase), undefined);
  expect(hook.current.backgroundColor).toBeUndefined();
  await act(async () => {});
  return hook.current;
};

// The second case has an empty phase colour, which falls through to the project's as a missing one
// would.
it.each([
  ['the default', undefined, undefined, '#0095D8'],
  ['the project’s', { color: 'd24023' }, { color: '', status: null }, '#d24023'],
  ['the phase’s', { color: 'd24023', status: Draft }, { color: '067a6f', status: 2 }, '#067a6f'],
])('fills what is confirmed with %s colour, its border too', async (_, project, phase, color) => {
  const { backgroundColor, borderColor } = await render(project, phase);
  expect([backgroundColor, borderColor]).toEqual([color, color]);
});

// The second check also fails if no colour was calculated, when the border and the text would
// match as undefined.
it('draws a darker border while the phase, or else the project, is not confirmed', async () => {
  const draft = await render({ color: '793aaf', status: Confirmed }, { status: Draft });
  const tentative = await render({ color: 'd23197', status: Tentative }, { status: null });
  for (const { backgroundColor, borderColor, textColor } of [draft, tentative]) {
    expect(borderColor).toBe(textColor);
    expect(borderColor).not.toBe(backgroundColor);
  }
});
