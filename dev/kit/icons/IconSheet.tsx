import type { ComponentType } from 'react';
import { caption, cell, ground, inTextColour, sheet, sizes, small } from './iconSheet.css';

type Icon = ComponentType;
type IconModules = Record<string, Record<string, unknown>>;

const isIcon = (value: unknown): value is Icon =>
  typeof value === 'function' ||
  (typeof value === 'object' && value !== null && '$$typeof' in value);

/** Every component that the modules export, under the name of its module. */
const findIcons = (modules: IconModules) =>
  Object.entries(modules).flatMap(([path, module]) => {
    const file = path.replace(/^.*\/|\.tsx?$/g, '');
    const icons = new Map<Icon, string>();
    for (const [name, value] of Object.entries(module)) {
      if (isIcon(value)) icons.set(value, name === 'default' ? file : name);
    }
    return [...icons];
  });

/** Long names break between their words. */
const toCaption = (name: string) =>
  name.replace(/^icon-?/i, '').replace(/([a-z])(?=[A-Z])/g, '$1\u200b');

type Props = {
  modules: IconModules;
  hasOwnColours?: boolean;
  /** What an icon doesn't show without, by its name. */
  props?: Record<string, object>;
  /** Illustrations are never drawn at 16 px. */
  isLarge?: boolean;
};

/** All icons of a set, each at its natural size and at 16 px, above its name. */
export const IconSheet = ({ modules, hasOwnColours, props = {}, isLarge }: Props) => (
  <div className={hasOwnColours ? sheet : `${sheet} ${inTextColour}`}>
    {findIcons(modules).map(([Icon, name]) => (
      <figure key={name} className={cell}>
        <div className={sizes}>
          <span className={ground}>
            <Icon {...props[name]} />
          </span>
          {!isLarge && (
            <span className={`${ground} ${small}`}>
              <Icon {...props[name]} />
            </span>
          )}
        </div>
        <figcaption className={caption}>{toCaption(name)}</figcaption>
      </figure>
    ))}
  </div>
);
