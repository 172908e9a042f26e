/** Whether a press there belongs to a button or field inside an item, and not to the item. */
export const isFormControl = (target: EventTarget): boolean =>
  target instanceof Element && target.closest('button, input') !== null;
