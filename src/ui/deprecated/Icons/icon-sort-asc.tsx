/*
 * Chevron pointing down; d follows the spread, so it wins.
 */
import { SortChevron, type SortChevronProps } from './SortChevron';

export default function SortAsc(props: SortChevronProps) {
  return <SortChevron {...props} d="m3 7 3 3 3-3" />;
}
