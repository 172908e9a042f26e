export {
  ActionsGroup,
  EmptyCell,
  HoverLink,
  HoverLinkIcon,
  HoverLinks,
  Text,
} from './companionStyles';
export { Table, TableBody, TableBodyWrapper } from './frameStyles';
export {
  Footer,
  HeaderCell,
  HeaderCellLabelWrapper,
  TableActions,
  TableActionsInner,
  TableColumns,
  TableColumnsShadow,
  TableCountLabel,
  TableHeader,
} from './headerStyles';
export { Action, ActionLink, Label, Options, OptionsContainer, Value } from './menuStyles';
export {
  Cell,
  Group,
  GroupByTitle,
  Row,
  RowBackground,
  RowColorIndicator,
  RowInner,
} from './rowStyles';
export { MoreTags, Tags, TagsContainer } from './tagStyles';
