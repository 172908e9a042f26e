/*
 * Collects requests for colours, answers them through callbacks, and turns the calculated colours
 * into the inline style of a box. The first request for a colour starts the calculation, and later
 * ones join its list until that round is over. When a calculation fails, the callbacks still run,
 * with empty data, for which `getCellStyles` puts in the default colours.
 */
import { DEFAULT_COLOR } from '@/libs/constants/colors';
import type { CellColorsData, TaskCellColors } from '../cellColors/types';
import { spawnCellStylesWorker } from '../cellColors/worker';
import { generateColors } from '../cellColors/worker/cellColors';
import { logFailure } from '../logFailure';
import { getTaskStyles } from './styles/taskStyles';
import type { CellStyles, CellStylesConfig, StyledItem } from './types';

type ColorCalculator = { generateColors: (color: string) => Promise<CellColorsData> };
type ColorsCallback = (data: CellColorsData) => void;
type PendingRequest = { callback: ColorsCallback; cancelled: boolean };

/**
 * Calculated at the first need and then shared by all managers.
 */
let defaultTaskColors: TaskCellColors | undefined;

/** For boxes whose own colour is missing or unreadable. */
const getDefaultTaskColors = (): TaskCellColors => {
  defaultTaskColors ??= generateColors(DEFAULT_COLOR).cellColors.task;
  if (!defaultTaskColors) throw new Error(`No colours for the default colour ${DEFAULT_COLOR}`);
  return defaultTaskColors;
};

/** Runs one calculation per colour at a time, for all boxes that wait for that colour. */
export class CellStylesManager {
  /**
   * Keyed by the colour as it was passed in, so "0095d8" and "#0095D8" are two calculations. An
   * entry exists just as long as its round runs.
   */
  private readonly queue = new Map<string, PendingRequest[]>();

  constructor(private readonly worker: ColorCalculator = spawnCellStylesWorker()) {}

  queueCellColorsCalculation(color: string, callback: ColorsCallback): { cancel: () => void } {
    const request: PendingRequest = { callback, cancelled: false };
    const waiting = this.queue.get(color);
    if (waiting) {
      waiting.push(request);
    } else {
      const requests = [request];
      this.queue.set(color, requests);
      void this.calculate(color, requests);
    }
    return {
      cancel: () => {
        // Sets a mark that the loop in `calculate` reads when it gets to this request, so
        // cancelling works up to that moment, even from within an earlier callback.
        request.cancelled = true;
      },
    };
  }

  getCellStyles(
    { cellColors }: CellColorsData,
    item: StyledItem,
    config: CellStylesConfig = {},
  ): CellStyles {
    const colors = cellColors.task ?? getDefaultTaskColors();
    return { ...getTaskStyles(colors, item, config), cursor: config.cursor };
  }

  private async calculate(color: string, requests: PendingRequest[]): Promise<void> {
    let data: CellColorsData = { steps: {}, cellColors: {} };
    try {
      data = await this.worker.generateColors(color);
    } catch (error) {
      logFailure('Failed to calculate the colours of an item', error);
    }
    // A callback may bring in more requests, which this round answers too.
    for (const { callback, cancelled } of requests) {
      if (cancelled) continue;
      try {
        callback(data);
      } catch (error) {
        logFailure('Failed to colour an item', error);
      }
    }
    // Comes after the loop with no await between them, so no request can join a list that is
    // already answered. Deleting earlier would make a nested request start a calculation of its
    // own.
    this.queue.delete(color);
  }
}
