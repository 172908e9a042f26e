export { default as Icons } from './Icons';
export { ButtonLabel, FieldLabel, Label, LinkLabel } from './Label';

// What follows may use the icons and labels while it loads.

export { Button } from './Button';
export { Checkbox, CheckboxField } from './Checkbox';
export { default as Hr } from './Hr';
export { default as KV } from './Kestova';
export { Col, Flex, Row, Spacer } from './Layout';
export { default as Loader } from './Loader';
export { default as Radio, useRadio } from './Radio';
export { ActionText, ErrorText, PlainText, SecondaryText } from './Text';
export { GlobalStyles, Theme, ThemeProvider } from './Theme';
export { colors as Colors } from './Theme/colors';
export { ToggleButton, ToggleGroup } from './Toggle';
export { Popover } from './Tooltip/Popover';
export { TextTooltip } from './Tooltip/TextTooltip';
export { TooltipProvider } from './Tooltip/TooltipProvider';
export { TooltipWithHintAndMenu } from './Tooltip/TooltipWithHintAndMenu';
