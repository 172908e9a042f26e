export { StyledTab, TabLabel } from './styles';
export { default, default as Tab } from './Tab';
