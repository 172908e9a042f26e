// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import KV from './index';

// Names are sorted before the comparison, so the order of exports is free, but the lists below
// must be alphabetical.
it('offers the components of each family, and nothing that they are made of', () => {
  const { Animation, Buttons, Cards, Dropdowns, Inputs, Scrollbar, Tags, Toggles } = KV;
  const families = { Animation, Buttons, Cards, Dropdowns, Inputs, Scrollbar, Tags, Toggles };
  const names = Object.entries(families).map(([family, members]) => [
    family,
    Object.keys(members).sort(),
  ]);
  // The match is exact: a helper or style class exported from the index of one of these families
  // makes it fail.
  expect(Object.fromEntries(names)).toEqual({
    Animation: ['Settings'],
    Buttons: ['Button', 'SettingsNavButton', 'TextButton'],
    Cards: ['Card', 'CardColors', 'CardRow'],
    Dropdowns: ['Dropdown'],
    Inputs: ['InputNumber', 'InputText'],
    Scrollbar: ['Default', 'List'],
    Tags: ['Tag'],
    Toggles: ['PillToggle', 'TextToggle', 'TextToggleStyles'],
  });
});
