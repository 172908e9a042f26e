/*
 * Draws two arrow buttons and passes their clicks on, leaving it to the caller what a step means.
 * The buttons must stay the container's first and last, since it rounds the outer corners by
 * position.
 */
import { t } from '@/libs/i18n/t';
import Left from '@/ui/deprecated/Icons/icon-chevron-left';
import Right from '@/ui/deprecated/Icons/icon-chevron-right';
import { Styles } from './Styles';

type WeekArrowsProps = { onLeftClick: () => void; onRightClick: () => void };

export const WeekArrows = ({ onLeftClick, onRightClick }: WeekArrowsProps) => (
  <Styles.ArrowsContainer>
    <button type="button" aria-label={t('mmShHA', 'Previous week')} onClick={onLeftClick}>
      <Left color="currentColor" />
    </button>
    <button type="button" aria-label={t('IT903p', 'Next week')} onClick={onRightClick}>
      <Right color="currentColor" />
    </button>
  </Styles.ArrowsContainer>
);
