/** How a text field drives the list while it keeps the focus itself. */
export interface VirtualListHandle {
  /** Each of these highlights a row and returns its index. */
  next(): number;
  previous(): number;
  goTo(index: number): number;
  /** Reports the highlighted row as chosen. */
  select(): void;
  /** The list's outermost element. */
  el: HTMLElement | null;
}
