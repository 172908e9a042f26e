import { createGlobalTheme, createGlobalThemeContract } from '@vanilla-extract/css';
import { darkThemeClass, lightThemeClass } from '@/libs/theme/themeClasses';
import { DARK, getThemeColors, LIGHT } from './themeColors';

export { darkThemeClass, lightThemeClass };

const light = getThemeColors(LIGHT);

/** The kit's colour tokens, for style rules. They have values below a theme class alone. */
export const ZEP = createGlobalThemeContract(light, (_, path) => `${path.join('-')}__tavro`);

createGlobalTheme(`.${lightThemeClass}`, ZEP, light);
createGlobalTheme(`.${darkThemeClass}`, ZEP, getThemeColors(DARK));
