import { useMemo } from 'react';
import { useCellStyles } from '@/common/lib/cellStylesManager/hooks/useCellStyles';
import type { StyledItem } from '@/common/lib/cellStylesManager/types';
import { DEFAULT_COLOR } from '@/libs/constants/colors';
import { ProjectStatus } from '@/libs/types/project';
import { getStatus } from './getStatus';

/** A project or phase, as far as its drawing depends on it. */
export type ColoredRecord = {
  /** Six hexadecimal digits. */
  color?: string | null;
  status?: ProjectStatus | null;
};

/** The colours of a phase or milestone; none until they are calculated. */
export const useProjectColor = (project?: ColoredRecord | null, phase?: ColoredRecord | null) => {
  const status = getStatus(project, phase);
  // The same record for as long as the status stays: each new one is styled again.
  const item = useMemo((): StyledItem => ({ type: 'project', entity: { status } }), [status]);
  const { backgroundColor, color: textColor } = useCellStyles(
    item,
    `#${phase?.color || project?.color || DEFAULT_COLOR}`,
  );
  const borderColor = status === ProjectStatus.Confirmed ? backgroundColor : textColor;
  return { backgroundColor, borderColor, textColor };
};
