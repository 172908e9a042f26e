import type { ReactNode } from 'react';
import { t } from '@/libs/i18n/t';
import type { Density } from '../../../Window/projectRowGeometry';
import { Arrow } from './Arrow';
import { stickyInner, stickyLeft, stickyRight, stickyText } from './projectRowDates.css';

type StickyDateProps = { density: Density; onClick: () => void; children?: ReactNode };

/** The date of a project that began before the weeks in sight. */
export const StickyDateLeft = ({ density, onClick, children }: StickyDateProps) => (
  <div className={stickyLeft}>
    <div className={stickyInner({ density })}>
      <Arrow label={t('s+N+bN', 'Go to project start')} onClick={onClick} />
      <span className={stickyText}>{children}</span>
    </div>
  </div>
);

/** The date of a project that goes on after them. */
export const StickyDateRight = ({ density, onClick, children }: StickyDateProps) => (
  <div className={stickyRight}>
    <div className={stickyInner({ density })}>
      <span className={stickyText}>{children}</span>
      <Arrow direction="right" label={t('a9BV1s', 'Go to project end')} onClick={onClick} />
    </div>
  </div>
);
