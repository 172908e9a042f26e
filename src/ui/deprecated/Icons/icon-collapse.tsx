/*
 * Supplies the folding marks with two chevrons that point at each other, in a large and a small
 * version.
 */
import { FoldingMark, FoldingMarkSmall } from './FoldingMark';

export default function Collapse() {
  return <FoldingMark d="m7.75 5.25 4.25 4.25 4.25-4.25M7.75 18.75 12 14.5l4.25 4.25" />;
}

export function CollapseSmall() {
  return <FoldingMarkSmall d="m.75.75 3.25 3.25L7.25.75M.75 11.25 4 8l3.25 3.25" />;
}
