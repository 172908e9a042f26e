/*
 * Draws lines and labels at the places that useProjectRowDates works out for one week, and nothing
 * in a week with neither date. Either end may be missing. A line can stand without a label, as
 * when the start's label already names the whole range.
 */
import { Border } from './Border';
import { nonStickyDate } from './projectRowDates.css';
import { type ProjectRowDatesProps, useProjectRowDates } from './useProjectRowDates';

/** Marks a project's first and last day, in the weeks that hold them. */
export const ProjectRowDates = (props: ProjectRowDatesProps) => {
  const dates = useProjectRowDates(props);
  const { density, startPosition, startDateText, endPosition, endDateText } = dates;
  if (!dates.datesWithinViewPort) return null;

  return (
    <>
      {startPosition && <Border left={startPosition} />}
      {endPosition && <Border left={endPosition} />}
      {startDateText && (
        <div className={nonStickyDate({ density })} style={{ left: startPosition }}>
          {startDateText}
        </div>
      )}
      {endDateText && (
        <div className={nonStickyDate({ density, position: 'end' })} style={{ left: endPosition }}>
          {endDateText}
        </div>
      )}
    </>
  );
};
