/**
 * Lists the button colours by kind of button and then by state, from Default to Disabled. ZEP
 * takes the whole table in as Lt.Buttons, so a change here shows there too, while its Dr part has
 * no button colours.
 */
const TRANSPARENT = 'rgba(0,0,0,0)';

/**
 * The entries differ in shape: Stroke exists only under Ghost, and Primary has a Label only when
 * Disabled. Because of the const assertion, reading Primary.Default.Label is a type error, so code
 * that handles several kinds must allow for the gaps.
 */
export const Buttons = {
  Primary: {
    Default: { Bg: '#2E5FE8' },
    Hover: { Bg: '#254CBA' },
    Pressed: { Bg: '#173074' },
    Disabled: { Bg: '#F3F9FF', Label: '#A6B3C7' },
  },
  Secondary: {
    Default: { Bg: '#F3F2F5', Label: '#242C39' },
    Hover: { Bg: '#DCE2EB', Label: '#242C39' },
    Pressed: { Bg: '#D6DEEB', Label: '#242C39' },
    Disabled: { Bg: '#F8F7F9', Label: '#A6B3C7' },
  },
  SecondaryDark: {
    Default: { Bg: '#344765', Label: '#FFFFFF' },
    Hover: { Bg: '#242C39', Label: '#FFFFFF' },
    Pressed: { Bg: '#13181F', Label: '#FFFFFF' },
    Disabled: { Bg: '#A6B3C7', Label: '#FFFFFF' },
  },
  Tertiary: {
    Default: { Bg: '#EAF4FD', Label: '#2E5FE8' },
    Hover: { Bg: '#CEE7FE', Label: '#2E5FE8' },
    Pressed: { Bg: '#B7D9F8', Label: '#173074' },
    Disabled: { Bg: '#F3F9FF', Label: '#A6B3C7' },
  },
  Ghost: {
    Default: { Bg: TRANSPARENT, Label: '#2E5FE8', Stroke: '#2E5FE8' },
    Hover: { Bg: '#CEE7FE', Label: '#2E5FE8', Stroke: '#2E5FE8' },
    Pressed: { Bg: '#B7D9F8', Label: '#173074', Stroke: '#173074' },
    Disabled: { Bg: TRANSPARENT, Label: '#A6B3C7', Stroke: '#DCE2EB' },
  },
  Clear: {
    Default: { Bg: TRANSPARENT, Label: '#2E5FE8' },
    Hover: { Bg: '#CEE7FE', Label: '#2E5FE8' },
    Pressed: { Bg: TRANSPARENT, Label: '#173074' },
    Disabled: { Bg: TRANSPARENT, Label: '#A6B3C7' },
  },
  ClearDanger: {
    Default: { Bg: TRANSPARENT, Label: '#E5484D' },
    Hover: { Bg: '#FFEFEF', Label: '#DC3D43' },
    Pressed: { Bg: TRANSPARENT, Label: '#CD2B31' },
    Disabled: { Bg: TRANSPARENT, Label: '#EB9091' },
  },
  Danger: {
    Default: { Bg: '#E5484D', Label: '#FFFFFF' },
    Hover: { Bg: '#DC3D43', Label: '#FFFFFF' },
    Pressed: { Bg: '#CD2B31', Label: '#FFFFFF' },
    Disabled: { Bg: '#FFEFEF', Label: '#EB9091' },
  },
} as const;
