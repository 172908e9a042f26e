/*
 * Chevron pointing up; d follows the spread, so it wins.
 */
import { SortChevron, type SortChevronProps } from './SortChevron';

export default function SortDesc(props: SortChevronProps) {
  return <SortChevron {...props} d="m3 10 3-3 3 3" />;
}
