// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import * as kit from './index';

const list = (names: string) => names.trim().split(/\s+/);

const EXPORTED = list(`
  Theme Colors ThemeProvider GlobalStyles KV Icons
  Popover TextTooltip TooltipProvider TooltipWithHintAndMenu
  ToggleButton ToggleGroup Checkbox CheckboxField Radio useRadio Button
  Label ButtonLabel FieldLabel LinkLabel ActionText ErrorText PlainText SecondaryText
  Hr Col Flex Row Spacer Loader
  Input CurrencyInput HoursInput InputAlert adaptFormFieldError DropdownSelect ReadOnlyField
  DatePicker TimePicker DateRangePicker ColorPicker ColorPickerDropdown ColorTrigger
  RichText VirtualSelect

  Modal ModalHeader ModalTitle ModalBody ModalActions ModalBg ModalTopGreySection
  ModalContentPlaceholder withConfirm SnackbarProvider useSnackbar withSnackbar
  Hotkeys MetaSymbol withMetaSymbol ProgressBar ProgressModal Tab StyledTab
  AccordionTable Carousel MultiSelect TextArea TextAreaField bindVal getErrors Table Callout

  BarChart LineChart RangeBar CHART_TYPES CHART_TYPE_OPTIONS MODES MODE_OPTIONS PCT_MODES
  PROJ_PCT_MODES UNITS UNIT_OPTIONS PURPLE LIGHT_PURPLE TEAL MID_TEAL
`);

it('exports the names that screens import, and no others', () => {
  expect(Object.keys(kit).sort()).toEqual(EXPORTED.sort());
  expect(EXPORTED).toHaveLength(89);
});
