import { roleColors } from './roleColors';
import { scaleColors } from './scaleColors';

type Step = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12;
type Scales = {
  [Scale in keyof typeof scaleColors]: Record<`${Scale}${Step}`, string>;
};
type Texts<Roles> = {
  -readonly [Role in keyof Roles]: Roles[Role] extends readonly [string, string]
    ? string
    : Texts<Roles[Role]>;
};

/** The place of a theme's value in the tables. */
export const LIGHT = 0;
export const DARK = 1;
type ThemeIndex = typeof LIGHT | typeof DARK;

type Roles = { readonly [name: string]: readonly [string, string] | Roles };

const pickRoles = (roles: Roles, theme: ThemeIndex): object =>
  Object.fromEntries(
    Object.entries(roles).map(([name, role]) => [
      name,
      Array.isArray(role) ? role[theme] : pickRoles(role as Roles, theme),
    ]),
  );

const pickScales = (theme: ThemeIndex) =>
  Object.fromEntries(
    Object.entries(scaleColors).map(([scale, steps]) => [
      scale,
      Object.fromEntries(
        steps[theme].split(' ').map((color, index) => [`${scale}${index + 1}`, color]),
      ),
    ]),
  ) as Scales;

/** Every token's value in one theme, in the shape in which styles name the tokens. */
export const getThemeColors = (theme: ThemeIndex) => {
  const roles = pickRoles(roleColors, theme) as Texts<typeof roleColors>;
  return {
    Color: {
      ...roles,
      Radix: { ...pickScales(theme), Alpha: { Alpha3: roles.Overlay.Default } },
    },
  };
};
