export { Card, CardColors } from './Card';
export { CardRow } from './CardRow';
