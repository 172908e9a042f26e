import { expect } from 'vitest';
import type { Checks } from '../Checks';

export default {
  'its look outweighs that of the older tooltip': async (page) => {
    const tooltip = page.getByRole('tooltip');
    const read = (index: number) =>
      tooltip.nth(index).evaluate((element) => {
        const { backgroundColor, borderColor, borderRadius, padding } = getComputedStyle(element);
        const arrow = element.querySelector('svg');
        const { fill = '', stroke = '' } = arrow ? getComputedStyle(arrow) : {};
        return [padding, borderRadius, backgroundColor, fill, borderColor, stroke].join(' | ');
      });
    const [white, grey] = ['rgb(255, 255, 255)', 'rgb(166, 179, 199)'];
    const [pink, red] = ['rgb(255, 239, 239)', 'rgb(216, 44, 13)'];
    expect(await read(0)).toBe(`8px 12px | 8px | ${white} | ${white} | ${grey} | ${grey}`);
    expect(await read(1)).toBe(`8px 12px | 8px | ${pink} | ${pink} | ${red} | ${red}`);
  },

  'an explanation wraps': async (page) => {
    const text = page.getByText('Hours that are planned');
    expect((await text.boundingBox())?.width).toBeLessThanOrEqual(285);
    expect((await text.boundingBox())?.height).toBeGreaterThan(30);
  },
} satisfies Checks;
