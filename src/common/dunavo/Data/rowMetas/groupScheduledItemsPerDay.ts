type Placed = { x: number; w: number };

/** The items by each visible day that they cover; one without width counts on its first. */
export const groupScheduledItemsPerDay = <Item extends Placed>(
  items: readonly Item[],
): Record<number, Item[]> => {
  const days: Record<number, Item[]> = {};
  for (const item of items) {
    for (let day = item.x; day < item.x + Math.max(item.w, 1); day += 1) {
      const dayItems = days[day] ?? [];
      dayItems.push(item);
      days[day] = dayItems;
    }
  }
  return days;
};
