export { default, default as AccordionTable } from './AccordionTable';
export { getFormatter } from './getFormatter';
export { Header } from './Header';
export { Row } from './Row';
export { SubRow } from './SubRow';
