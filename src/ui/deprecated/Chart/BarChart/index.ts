export { default, default as BarChart, formatTickDate, getTimeoffHours } from './BarChart';
export {
  default as BarTooltipContent,
  LoggedContent,
  roundNum,
  roundPerc,
  ScheduledContent,
} from './BarTooltipContent';
