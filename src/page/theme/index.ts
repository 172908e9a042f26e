export { colors, fonts, space } from '@/libs/theme/theme';
