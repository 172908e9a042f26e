import { bemCx, type ClassNameOptions } from './bemCx';

/** The look of the calendar is all in the global style sheet, which selects these classes. */
export const DateRangePickerBemMixin = {
  /** The classes of a component's own element, unless the options name another or none. */
  cx(this: object, options: Partial<ClassNameOptions> = {}): string {
    const { displayName } = this.constructor as { displayName?: string };
    return bemCx({ block: 'DateRangePicker', element: displayName, ...options });
  },
};
