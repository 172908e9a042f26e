import { findDifference, shallowDiffers } from './shallowDiffers';

type CellProps = { style?: object };
type DataCellProps = CellProps & { reduxData?: object };

/** For memoised cells: a style that is made anew with the same members changes nothing. */
export const areEqualExtractStyle = (prevProps: CellProps, nextProps: CellProps): boolean => {
  const { style: prevStyle = {}, ...prev } = prevProps;
  const { style: nextStyle = {}, ...next } = nextProps;
  return !shallowDiffers(prevStyle, nextStyle) && !shallowDiffers(prev, next);
};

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
    // Members of the style first, which are the usual cause.
    const { style: prevStyle = {}, ...prev } = prevProps;
    const { style: nextStyle = {}, ...next } = nextProps;
    for (const [before, after] of [
      [prevStyle, nextStyle],
      [prev, next],
    ] as const) {
      const key = findDifference(before, after);
      if (key === undefined) continue;
      console.log(
        `${name} areEqual fails (${key})`,
        Reflect.get(before, key),
        Reflect.get(after, key),
      );
      return false;
    }
    return true;
  };
