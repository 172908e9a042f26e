import { deepEqual } from 'fast-equals';
import { useCallback, useContext, useLayoutEffect, useState } from 'react';
import { cellColorsCache } from '../../cellColors/cache/cellColorsCache';
import type { CellColorsData } from '../../cellColors/types';
import { CellStylesManagerContext } from '../CellStylesManagerContext';
import { getTimeOffStyles } from '../styles/timeOffStyles';
import type { CellStyles, CellStylesConfig, StyledItem } from '../types';

const HIDDEN: CellStyles = { display: 'none' };

const isTimeOff = (item: StyledItem) => item.type === 'timeoff';

const getStylesWithoutCellColors = (item: StyledItem, config?: CellStylesConfig): CellStyles => {
  if (!isTimeOff(item)) return HIDDEN;
  const styles = getTimeOffStyles(undefined, item, config);
  return config?.cursor ? { ...styles, cursor: config.cursor } : styles;
};

/** The inline style of an item's box, which stays hidden until its colours are calculated. */
export const useCellStyles = (
  item: StyledItem,
  color: string,
  config?: CellStylesConfig,
): CellStyles => {
  const manager = useContext(CellStylesManagerContext);
  const [styles, setStyles] = useState(() => {
    // Known colours are there at once: setting them later would draw each item twice.
    const calculated = isTimeOff(item) ? undefined : cellColorsCache.get(color);
    return calculated
      ? manager.getCellStyles(calculated, item, config)
      : getStylesWithoutCellColors(item, config);
  });

  const showColors = useCallback(
    (data: CellColorsData) => {
      const next = manager.getCellStyles(data, item, config);
      if (deepEqual(next, styles)) return;
      setStyles(next);
      // A failed calculation has no colours and is to be made again.
      if (color && data.cellColors.task) cellColorsCache.set(color, data);
    },
    [styles, color, item, config, manager],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a time off changes its look with its item, and on paper
  useLayoutEffect(() => {
    if (!isTimeOff(item)) return;
    const next = getStylesWithoutCellColors(item, config);
    if (!deepEqual(next, styles)) setStyles(next);
  }, [item, config?.isPrintMode]);

  useLayoutEffect(() => {
    if (isTimeOff(item)) return;
    const calculated = cellColorsCache.get(color);
    if (calculated) {
      showColors(calculated);
      return;
    }
    return manager.queueCellColorsCalculation(color, showColors).cancel;
  }, [color, item, showColors, manager]);

  return styles;
};
