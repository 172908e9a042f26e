export { getWeekText } from './getWeekText';
export { Styles } from './Styles';
export { WeekArrows } from './WeekArrows';
export { WeekRangePicker, WeekRangePicker as default } from './WeekRangePicker';
