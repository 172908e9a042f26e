/*
 * Supplies the folding marks with two chevrons that point away from each other, large and small.
 */
import { FoldingMark, FoldingMarkSmall } from './FoldingMark';

export default function Expand() {
  return <FoldingMark d="M7.75 9 12 4.75 16.25 9M7.75 15 12 19.25 16.25 15" />;
}

export function ExpandSmall() {
  return <FoldingMarkSmall d="M.75 4 4 .75 7.25 4M.75 8 4 11.25 7.25 8" />;
}
