// These load first, in this order: what comes later may use them while it loads.

export { default as Icons } from './Icons';

// Second.

export {
  Modal,
  ModalActions,
  ModalBg,
  ModalBody,
  ModalContentPlaceholder,
  ModalHeader,
  ModalTitle,
  ModalTopGreySection,
  withConfirm,
} from './Modal';

// Third.

export { ButtonLabel, FieldLabel, Label, LinkLabel } from './Label';

// The rest, in any order.

export { default as AccordionTable } from './AccordionTable';
export { Button } from './Button';
export { Callout } from './Callout';
export { default as Carousel } from './Carousel';
export {
  BarChart,
  CHART_TYPE_OPTIONS,
  CHART_TYPES,
  LIGHT_PURPLE,
  LineChart,
  MID_TEAL,
  MODE_OPTIONS,
  MODES,
  PCT_MODES,
  PROJ_PCT_MODES,
  PURPLE,
  RangeBar,
  TEAL,
  UNIT_OPTIONS,
  UNITS,
} from './Chart';
export { Checkbox, CheckboxField } from './Checkbox';
export { ColorPicker, ColorPickerDropdown, ColorTrigger } from './ColorPicker';
export { DatePicker, TimePicker } from './DatePicker';
export { DateRangePicker } from './DateRangePicker';
export { DropdownSelect } from './DropdownSelect';
export { ReadOnlyField } from './Field';
export { Hotkeys, MetaSymbol, withMetaSymbol } from './Hotkeys';
export { default as Hr } from './Hr';
export { bindVal, getErrors } from './helpers/forms';
export { adaptFormFieldError, CurrencyInput, HoursInput, Input, InputAlert } from './Input';
export { default as KV } from './Kestova';
export { default as RichText } from './Kestova/RichText';
export { Col, Flex, Row, Spacer } from './Layout';
export { default as Loader } from './Loader';
export { default as MultiSelect } from './MultiSelect';
export { ProgressBar, ProgressModal } from './ProgressBar';
export { default as Radio, useRadio } from './Radio';
export { SnackbarProvider, useSnackbar, withSnackbar } from './Snackbar';
export { default as Tab, StyledTab } from './Tab';
export { Table } from './Table';
export { ActionText, ErrorText, PlainText, SecondaryText } from './Text';
export { TextArea, TextAreaField } from './TextArea';
export { GlobalStyles, Theme, ThemeProvider } from './Theme';
export { colors as Colors } from './Theme/colors';
export { ToggleButton, ToggleGroup } from './Toggle';
export { Popover } from './Tooltip/Popover';
export { TextTooltip } from './Tooltip/TextTooltip';
export { TooltipProvider } from './Tooltip/TooltipProvider';
export { TooltipWithHintAndMenu } from './Tooltip/TooltipWithHintAndMenu';
export { default as VirtualSelect } from './VirtualSelect';
