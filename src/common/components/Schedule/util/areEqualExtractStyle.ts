import { findDifference, shallowDiffers } from './shallowDiffers';

type CellProps = { style?: object };
type DataCellProps = CellProps & { reduxData?: object };

/** The first field that has changed, those of the style before all others. */
const findChange = (prevProps: CellProps, nextProps: CellProps) => {
  const { style: prevStyle = {}, ...prev } = prevProps;
  const { style: nextStyle = {}, ...next } = nextProps;
  for (const [before, after] of [
    [prevStyle, nextStyle],
    [prev, next],
  ] as const) {
    const key = findDifference(before, after);
    if (key !== undefined) {
      return { key, before: Reflect.get(before, key), after: Reflect.get(after, key) };
    }
  }
};

/** For memoised cells: a style that is made anew with the same members changes nothing. */
export const areEqualExtractStyle = (prevProps: CellProps, nextProps: CellProps): boolean =>
  !findChange(prevProps, nextProps);

/** The same holds for the store's data. */
export const areEqualExtractStyleAndReduxData = (
  prevProps: DataCellProps,
  nextProps: DataCellProps,
): boolean => {
  const { reduxData: prevData = {}, ...prev } = prevProps;
  const { reduxData: nextData = {}, ...next } = nextProps;
  return !shallowDiffers(prevData, nextData) && areEqualExtractStyle(prev, next);
};

/** Tells on the console why a cell is drawn again. */
export const areEqualExtractStyleLog =
  (name: string) =>
  (prevProps: CellProps, nextProps: CellProps): boolean => {
    const change = findChange(prevProps, nextProps);
    if (change) console.log(`${name} areEqual fails (${change.key})`, change.before, change.after);
    return !change;
  };
