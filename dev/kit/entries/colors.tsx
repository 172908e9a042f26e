/*
 * Draws the theme's colours straight from its tokens, so a new token appears without a change
 * here. Nested tokens are flattened into pairs of name and colour; roles become labelled swatches,
 * and the Radix scales become strips.
 */
import { ZEP } from '@/ui/theme';
import type { Entry } from '../Entry';

type Tokens = { [name: string]: string | Tokens };

/**
 * `{ A: 'x', B: { C: 'y' } }` becomes `[['A', 'x'], ['B.C', 'y']]`, at any depth and in the order
 * of the tokens.
 */
const flatten = (tokens: Tokens): [string, string][] =>
  Object.entries(tokens).flatMap(([name, token]): [string, string][] =>
    typeof token === 'string'
      ? [[name, token]]
      : flatten(token).map(([role, color]) => [`${name}.${role}`, color]),
  );

/**
 * The inner line keeps a colour visible that equals the page behind it.
 */
const box = {
  height: 40,
  borderRadius: 5,
  boxShadow: `inset 0 0 0 1px ${ZEP.Color.Stroke.Default}`,
};

const Swatch = ({ name, color }: { name: string; color: string }) => (
  <div style={{ width: 180, fontSize: 12, lineHeight: '20px', overflowWrap: 'anywhere' }}>
    <div style={{ ...box, background: color }} />
    {name}
  </div>
);

const Scale = ({ steps }: { steps: Tokens }) => (
  <div style={{ display: 'flex', flex: 1, gap: 4 }}>
    {flatten(steps).map(([name, color]) => (
      <div key={name} title={name} style={{ ...box, flex: 1, background: color }} />
    ))}
  </div>
);

/**
 * Radix is taken out so that its scales don't also appear as a group of roles.
 */
const { Radix, ...roles } = ZEP.Color;

export default {
  title: 'Colours',
  group: 'Foundation',
  states: {
    ...Object.fromEntries(
      Object.entries(roles).map(([group, tokens]) => [
        group,
        flatten(tokens).map(([name, color]) => <Swatch key={name} name={name} color={color} />),
      ]),
    ),
    ...Object.fromEntries(
      Object.entries(Radix).map(([scale, steps]) => [
        `Radix.${scale}`,
        <Scale key={scale} steps={steps} />,
      ]),
    ),
  },
} satisfies Entry;
