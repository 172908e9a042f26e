export { default as BarChart } from './BarChart';
export {
  CHART_TYPE_OPTIONS,
  CHART_TYPES,
  LIGHT_PURPLE,
  MID_TEAL,
  MODE_OPTIONS,
  MODES,
  PCT_MODES,
  PROJ_PCT_MODES,
  PURPLE,
  TEAL,
  UNIT_OPTIONS,
  UNITS,
} from './constants';
export { default as LineChart } from './LineChart';
export { default as RangeBar } from './RangeBar';
