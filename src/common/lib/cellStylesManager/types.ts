import type { CSSProperties } from 'react';
import type { TaskEditMode } from '@/libs/constants/tasks';
import type { TimeoffType } from '@/libs/types/timeoffType';
import type { LinkableItem } from '../scheduled/linkRules';

/** A schedule item, as far as its look depends on it. */
export type StyledItem = {
  /** "task", "loggedTime", "timeoff", or "project" for the bars of project rows. */
  type: string;
  entityId?: number | string;
  isTaskReference?: boolean;
  isInLockPeriod?: boolean;
  /** Whether the record's first and last day are in this cell. */
  isStart?: boolean;
  isEnd?: boolean;
  /** 0 at the top of the cell. */
  y?: number;
  entity: LinkableItem['entity'] & {
    status?: number;
    full_day?: unknown;
    isSplitting?: boolean;
    isResizingVertically?: boolean;
    /** While the record is unsaved. */
    temporaryId?: number | string | null;
  };
};

/** What the look of an item depends on besides its record and its colour. */
export type CellStylesConfig = {
  cursor?: string;
  actionMode?: TaskEditMode;
  /** The item that a link is being drawn from. */
  isLinking?: StyledItem;
  isLinkOrigin?: boolean;
  isSelectedAsLink?: boolean;
  isSelected?: boolean;
  isPrintMode?: boolean;
  timeOffType?: TimeoffType;
  isEligibleLinkSource?: boolean;
  isEligibleLinkTarget?: boolean;
};

/** An inline style. */
export type CellStyles = CSSProperties & { '--bg-color'?: string; '--fg-color'?: string };
