import { t } from '@/libs/i18n/t';
import { useIsDayKnown } from '../../lib/missingLoads';
import { EmptyIcon } from './EmptyIcon';
import { column, words } from './empty.css';

/** Stands in place of a day's list that has nothing to show; that there is nothing must be known. */
export const Empty = () =>
  useIsDayKnown() && (
    <div className={column}>
      <EmptyIcon />
      <p className={words}>{t('IbJ5Jo', "You don't have any tasks assigned to you today")}</p>
    </div>
  );
