import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import BaseIcon from '@/ui/deprecated/Kestova/Icons/Icon/BaseIcon';
import { SVGIcon } from './SVGIcon';

const shapes = [
  <path key="line" d="M0 0h1" stroke="black" style={{ opacity: 0.5 }} vectorEffect="none" />,
  false,
  <path key="fill" d="M0 0h1v1z" fill="red" />,
  <g key="group">
    <path d="M0 0h1" stroke="gold" />
  </g>,
];

const draw = (icon: React.ReactElement) => {
  const markup = renderToStaticMarkup(icon);
  return { svg: /<svg[^>]*>/.exec(markup)?.[0] ?? '', content: markup.replace(/^<svg[^>]*>/, '') };
};

it.each([
  ['SVGIcon', SVGIcon],
  ['BaseIcon', BaseIcon],
])('%s paints its direct shapes with the variable, else its colour, else their own', (_, Icon) => {
  expect(draw(<Icon>{shapes}</Icon>).content).toBe(
    '<path d="M0 0h1" stroke="black" style="stroke:var(--svg-icon-color, black)"></path>' +
      '<path d="M0 0h1v1z" fill="red" style="fill:var(--svg-icon-color, red)"></path>' +
      '<g><path d="M0 0h1" stroke="gold"></path></g></svg>',
  );
  expect(draw(<Icon color="#ffffff">{shapes}</Icon>).content).toContain(
    'stroke:var(--svg-icon-color, #ffffff)',
  );
});

it('keeps lines alone as wide as they were drawn', () => {
  const icons = [
    <SVGIcon key="newer" noScalingStroke>
      {shapes}
    </SVGIcon>,
    <BaseIcon key="older" iconNoScalingStroke>
      {shapes}
    </BaseIcon>,
  ];
  for (const icon of icons) {
    expect(draw(icon).content.match(/<path[^>]*non-scaling-stroke/g)).toEqual([
      expect.stringContaining('stroke="black"'),
    ]);
  }
});

it.each([
  ['SVGIcon', SVGIcon],
  ['BaseIcon', BaseIcon],
])('%s is named by its title, each copy by its own', (_, Icon) => {
  const markup = renderToStaticMarkup(
    <>
      <Icon title="Copy" />
      <Icon title="Copy" />
      <Icon />
    </>,
  );
  const named = [...markup.matchAll(/aria-labelledby="([^"]+)"/g)].map(([, id]) => id);
  const titles = [...markup.matchAll(/<title id="(svg-title-[^"]+)">Copy</g)].map(([, id]) => id);
  expect(named).toEqual(titles);
  expect(new Set(titles).size).toBe(2);
});

it("gives way to a caller's own attributes", () => {
  expect(draw(<BaseIcon size={20} width={30} fill="red" />).svg).toMatch(
    /width="30" height="20" viewBox="0 0 24 24" fill="red"/,
  );
});
