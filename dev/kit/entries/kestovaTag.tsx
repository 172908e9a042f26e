/*
 * Shows the tag in its colors, sizes and icon positions, mostly by mapping lists of names to
 * elements. The tag in the 120px box is the one whose tooltip the checks look at, and they resize
 * that box, so it must stay the tag's direct parent.
 */
import { noop } from '@/libs/utils/noop';
import IconClose from '@/ui/deprecated/Kestova/Icons/Icon/IconClose';
import { LabelColorByBgColor, Tag } from '@/ui/deprecated/Kestova/Tags/Tag';
import type { Entry } from '../Entry';

const SIZES = ['xxsmall', 'xsmall', 'small', 'medium', 'large'] as const;
const COLORS = ['mirl', 'zorl', 'green', 'violet'];
const NAMED_COLORS = ['pink', 'blue', 'tomato', 'teal', 'orange', 'yellow', 'brown'];

/**
 * The color is also the key, so a list may not name one twice. The backgrounds come from the keys
 * of LabelColorByBgColor, so a color added there turns up here by itself.
 */
const drawAll = (colors: string[]) =>
  colors.map((color) => (
    <Tag key={color} color={color}>
      Design
    </Tag>
  ));

export default {
  title: 'Tag',
  group: 'Design system',
  isAlwaysLight: true,
  states: {
    static: drawAll(COLORS),
    dynamic: COLORS.map((color) => (
      <Tag key={color} appearance="dynamic" color={color} className="clickable" interactive>
        Design
      </Tag>
    )),
    'by name': drawAll(NAMED_COLORS),
    'by background': drawAll(Object.keys(LabelColorByBgColor)),
    sizes: SIZES.map((size) => (
      <Tag key={size} size={size}>
        Typography
      </Tag>
    )),
    'dynamic sizes, with an icon': SIZES.map((size) => (
      <Tag key={size} appearance="dynamic" size={size} icon={IconClose} trailingIcon>
        Typography
      </Tag>
    )),
    'icon before': (
      <Tag icon={IconClose} clickIconCallback={noop}>
        Design
      </Tag>
    ),
    'cut off': (
      <div style={{ display: 'flex', width: 120 }}>
        <Tag interactive>Website relaunch of the museum</Tag>
      </div>
    ),
  },
} satisfies Entry;
