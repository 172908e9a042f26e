import { css, type Interpolation, type RuleSet } from 'styled-components';

// Loading it also starts what keeps `--screen-height` at the window's height.
export * from '@/libs/web/media';

/** From the narrowest to the widest. */
export const breakpoints = {
  small: 'screen and (max-width: 767px)',
  medium: 'screen and (min-width: 768px) and (max-width: 1109px)',
  large: 'screen and (min-width: 1110px) and (max-width: 1459px)',
  xlarge: 'screen and (min-width: 1460px)',
} as const;

export type Breakpoint = keyof typeof breakpoints;

const NAMES = Object.keys(breakpoints) as Breakpoint[];

type WrapInMedia = (fragment: Interpolation<object>) => RuleSet;

/** Wraps rules so that they hold at one breakpoint only. */
export const media = Object.fromEntries(
  NAMES.map((name): [Breakpoint, WrapInMedia] => [
    name,
    (fragment) => css`
      @media ${breakpoints[name]} {
        ${fragment}
      }
    `,
  ]),
) as Record<Breakpoint, WrapInMedia>;

/** Lets code read the breakpoint that the style sheet is at. */
export const withCurrentBreakpointCSSVariable = NAMES.map((name) =>
  media[name](`--current-breakpoint: '${name}';`),
);

const choose = (breakpoint: Breakpoint, criteria: string) => {
  const place = NAMES.indexOf(breakpoint);
  const others = NAMES.filter(
    (_, index) =>
      (index > place && criteria.includes('>')) || (index < place && criteria.includes('<')),
  );
  return criteria.includes('=') ? [breakpoint, ...others] : others;
};

/** `criteria` joins "=", "<" and ">"; a list of breakpoints stands for itself. */
export const respondTo = (breakpoint: Breakpoint | readonly Breakpoint[], criteria = '=') => {
  const chosen = typeof breakpoint === 'string' ? choose(breakpoint, criteria) : breakpoint;
  return (fragment: Interpolation<object>) => chosen.map((name) => media[name](fragment));
};
