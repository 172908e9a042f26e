/*
 * Lays out up to two texts in a row: what pressing the badge would log, stressed as a whole, and
 * what is already logged, with just its figure in bold. A text whose hours are zero is left out,
 * and the separator is drawn when both are there. With neither, an empty box remains, so the
 * caller must keep the tooltip shut.
 */
import type { TimeFormat } from '@/libs/constants/time';
import { t } from '@/libs/i18n/t';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { formatInsightHours } from './formatInsightHours';
import {
  tooltipContentBody,
  tooltipContentBold,
  tooltipContentEmphasized,
  tooltipContentSeparator,
} from './insightTooltip.css';
import { TaggedText } from './TaggedText';

type InsightForLogTeamTooltipContentProps = {
  logged: number;
  toLog: number;
  hoursDisplayFormat: TimeFormat;
};

export const InsightForLogTeamTooltipContent = ({
  logged,
  toLog,
  hoursDisplayFormat,
}: InsightForLogTeamTooltipContentProps) => {
  // Value and unit stay apart so that a translation can place them; clock formats give an empty
  // unit, as in "Log 06:30".
  const toLogText = formatInsightHours(toLog, hoursDisplayFormat);
  const loggedText = formatInsightHours(logged, hoursDisplayFormat);
  return (
    <div className={tooltipContentBody}>
      {toLog > 0 && (
        <span className={joinClasses(tooltipContentBold, tooltipContentEmphasized)}>
          {t('pZNdfN', 'Log {valueToLogText}{unit}', {
            valueToLogText: toLogText.value,
            unit: toLogText.unit,
          })}
        </span>
      )}
      {toLog > 0 && logged > 0 && <span className={tooltipContentSeparator} />}
      {logged > 0 && (
        <span>
          <TaggedText
            text={t('J39bJB', '<0>{valueLoggedText}{unit}</0> logged', {
              valueLoggedText: loggedText.value,
              unit: loggedText.unit,
            })}
            className={tooltipContentBold}
          />
        </span>
      )}
    </div>
  );
};
