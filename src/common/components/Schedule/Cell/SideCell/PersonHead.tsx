/*
 * Draws a person's name, avatar, job, department and tags, with an optional menu and insight
 * supplied by the caller. Any press with the main button on the card hands the row to the drag
 * actions; the menu button and, while logging time, the insight keep their presses to themselves.
 * On a shared link the card can't be dragged.
 */
import type { MouseEvent, ReactNode } from 'react';
import { AvatarImage } from '@/common/components/Avatar/AvatarImage';
import { isNewPlaceholderType } from '@/common/lib/people/isNewPlaceholderType';
import { useAppSelectorStrict } from '@/common/store';
import { PersonType } from '@/libs/types/person';
import { prevent } from '@/libs/web/events';
import { Tags } from '@/ui/deprecated/Table/Tags';
import { joinClasses } from '@/ui/helpers/joinClasses';
import type { SidebarMenuEntry } from '../../types/RowHeadActions';
import { card, stripe } from './card.css';
import { getPersonStatusToday } from './getPersonStatusToday';
import { MenuButton } from './MenuButton';
import type { PersonCardProps } from './PersonCardProps';
import * as styles from './personHead.css';
import { usePersonTagsWithColor } from './usePersonTagsWithColor';
import { selectIsCompact, selectIsSharedLink } from './viewer';

/**
 * The color is given without its leading #, which is added when the stripe is drawn.
 */
type PersonHeadProps = PersonCardProps & {
  /** Drawn with less weight, as are placeholders of the older kind. */
  isMuted?: boolean;
  /** Of the project that the person stands under. */
  color?: string;
  hasMenu: boolean;
  /**
   * A function, because the entries are built at the moment of opening and may depend on the state
   * then.
   */
  getMenu: () => SidebarMenuEntry[];
  /** Nothing until the first figures are there. */
  insight: ReactNode;
};

/** Who a row is about. A press begins to move the row; a click opens the person. */
export const PersonHead = ({
  row,
  rowGroupTop,
  rowHeight,
  person,
  actions,
  currentWeekCell,
  dayOfWeek,
  logTimeView,
  isMuted = false,
  color,
  hasMenu,
  getMenu,
  insight,
}: PersonHeadProps) => {
  const isCompact = useAppSelectorStrict(selectIsCompact);
  // Both the styles and beginDrag go by this, so a card that looks inert also is.
  const isInteractive = !useAppSelectorStrict(selectIsSharedLink);
  const tags = usePersonTagsWithColor(person);
  // Today's status is read from the current week's cell, whichever weeks are in sight, and colours
  // the avatar.
  const status = getPersonStatusToday(currentWeekCell, dayOfWeek);

  const isNewPlaceholder = isNewPlaceholderType({ person });
  // People of the placeholder type fall into two kinds: the new one is marked on the avatar, the
  // older one is muted as if isMuted were set.
  const isLegacyPlaceholder = person.people_type_id === PersonType.PLACEHOLDER && !isNewPlaceholder;
  const { name, avatar_file, job_title, department } = person;

  const beginDrag = ({ button, clientX, clientY }: MouseEvent) => {
    // Button 0 is the main one, so a right click doesn't begin a drag.
    if (button !== 0 || !isInteractive) return;
    // The drag item is an empty, invisible element: the row itself is what moves. Its top and
    // height go along with the pointer's position, so the receiver knows where in the row the
    // press fell.
    actions.setDragItem({
      type: 'person-card',
      element: <div />,
      invisible: true,
      row,
      rowGroupTop,
      rowHeight,
      person,
      clientX,
      clientY,
    });
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it is dragged; the menu opens the person too
    <div
      className={joinClasses(
        card,
        styles.personHead({ isCompact, isInteractive, isMuted: isMuted || isLegacyPlaceholder }),
      )}
      style={{ height: rowHeight }}
      onMouseDown={beginDrag}
    >
      {color && <span className={stripe} style={{ background: `#${color}` }} />}
      <span className={styles.avatar({ isCompact })}>
        <AvatarImage
          size="sm2"
          name={name}
          imageUrl={avatar_file}
          statusText={status.name}
          statusColor={status.color}
          isNewPlaceholderType={isNewPlaceholder}
        />
      </span>
      <div className={styles.nameLine}>
        <span className={styles.personName({ isCompact })}>{name}</span>
        {hasMenu && <MenuButton onOpen={(anchor) => actions.showSidebarMenu(anchor, getMenu())} />}
      </div>
      {job_title && <div className={styles.detail({ isCompact, kind: 'job' })}>{job_title}</div>}
      {department && (
        <div className={styles.detail({ isCompact, kind: 'department' })}>{department.name}</div>
      )}
      <div className={styles.tagLine({ isCompact })}>
        <Tags tags={tags} size={isCompact ? 'xxsmall' : 'xsmall'} />
      </div>
      {insight && (
        // biome-ignore lint/a11y/noStaticElementInteractions: it only keeps presses from the card
        <div
          className={styles.insightArea({ isCompact })}
          onMouseDown={logTimeView ? prevent : undefined}
        >
          {insight}
        </div>
      )}
    </div>
  );
};
