/*
 * Draws two triangles, mirrored about y 12, and darkens one of them to show the sort direction.
 */
import { colors } from '../Theme/colors';
import { SvgFrame } from './SvgFrame';

interface SortComboProps {
  dir?: 'asc' | 'desc';
}

export default function SortCombo({ dir }: SortComboProps) {
  // Ascending darkens the upper triangle; desc and a missing dir both darken the lower one.
  const [up, down] =
    dir === 'asc' ? [colors.charcoalGrey, colors.blueGrey] : [colors.blueGrey, colors.charcoalGrey];
  return (
    <SvgFrame size={24}>
      <path
        d="M12.38 4.93L16.13 9.43A.5 .5 0 0 1 15.75 10.25H8.25A.5 .5 0 0 1 7.87 9.43L11.62 4.93A.5 .5 0 0 1 12.38 4.93z"
        fill={up}
        fillRule="evenodd"
      />
      <path
        d="M12.38 19.07A.5 .5 0 0 1 11.62 19.07L7.87 14.57A.5 .5 0 0 1 8.25 13.75H15.75A.5 .5 0 0 1 16.13 14.57L12.38 19.07z"
        fill={down}
        fillRule="evenodd"
      />
    </SvgFrame>
  );
}
