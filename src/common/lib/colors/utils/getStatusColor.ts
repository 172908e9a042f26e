import { DEFAULT_STATUS_COLOR } from '@/libs/constants/colors';

export const getStatusColor = (color: string | null | undefined): string => {
  if (!color) return DEFAULT_STATUS_COLOR;
  return color.startsWith('#') ? color : `#${color}`;
};
