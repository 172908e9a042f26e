export { BoxLoggedTimeItem } from './BoxLoggedTimeItem';
export { getTooltipContent } from './getTooltipContent';
export { default, LoggedTimeItem } from './LoggedTimeItem';
