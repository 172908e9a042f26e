/*
 * Draws the team control near the lower edge of a project's card: a toggle with the number of
 * visible people and, if that number is 0 outside a shared link, a second button for assigning
 * people. It keeps no state of its own. The counts and the collapsed flag come in as props, and
 * presses go back out through onToggle and onAdd.
 */
import type { MouseEvent, ReactElement } from 'react';
import { t } from '@/libs/i18n/t';
import { Tag } from '@/ui/components/Tag';
import { Tooltip } from '@/ui/components/Tooltip';
import { IconCollapse } from '@/ui/icons/essentials/IconCollapse';
import { IconExpand } from '@/ui/icons/essentials/IconExpand';
import { IconPlusCircle } from '@/ui/icons/essentials/IconPlusCircle';
import { IconUsers } from '@/ui/icons/essentials/IconUsers';
import { assignButton, people, toggle } from './projectCardTeam.css';

/** In pixels, from the row's lower edge to the control's upper one. */
const FROM_BOTTOM = 28;

type TeamCounts = {
  /** Those that the grid lists under the project. */
  visiblePeople: number;
  /**
   * With 3 visible of 5 the count gets a tooltip that explains the gap; with 5 of 5 it stands
   * alone.
   */
  totalPeople: number;
};

/** Says why fewer people are there than belong to the team. */
const TeamTooltip = ({
  children,
  visiblePeople,
  totalPeople,
}: TeamCounts & { children: ReactElement }) =>
  visiblePeople === totalPeople ? (
    children
  ) : (
    <Tooltip
      placement="right"
      content={t(
        '+ULmCu',
        '{visiblePeople} of the {totalPeople} people on the project team are visible here',
        { visiblePeople, totalPeople },
      )}
    >
      {children}
    </Tooltip>
  );

type ProjectCardTeamProps = TeamCounts & {
  isCollapsed: boolean;
  isCompact: boolean;
  isSharedLink: boolean;
  rowHeight: number;
  /**
   * Both handlers get the event itself, so the caller can stop a press from also reaching the
   * elements around the button.
   */
  onAdd: (event: MouseEvent) => void;
  onToggle: (event: MouseEvent) => void;
};

/** How many people stand under a project; a press shows or hides them. */
export const ProjectCardTeam = ({
  visiblePeople,
  totalPeople,
  isCollapsed,
  isCompact,
  isSharedLink,
  rowHeight,
  onAdd,
  onToggle,
}: ProjectCardTeamProps) => {
  const color = visiblePeople === 0 ? 'disabled' : 'primary';
  // Shared by both buttons, which therefore start at the same height: in a row 120 pixels high, at
  // 120 - 28 = 92.
  const place = { top: rowHeight - FROM_BOTTOM };
  return (
    <>
      <button
        type="button"
        className={toggle({ color, isCompact })}
        style={place}
        aria-expanded={!isCollapsed}
        onClick={onToggle}
      >
        <TeamTooltip visiblePeople={visiblePeople} totalPeople={totalPeople}>
          <span className={people}>
            <IconUsers size={20} />
            <Tag size="small" color={color}>
              {visiblePeople}
            </Tag>
          </span>
        </TeamTooltip>
        {isCollapsed ? <IconExpand /> : <IconCollapse />}
      </button>
      {!isSharedLink && visiblePeople === 0 && (
        <button type="button" className={assignButton({ isCompact })} style={place} onClick={onAdd}>
          <IconPlusCircle size={20} /> {t('7NaStR', 'Assign people')}
        </button>
      )}
    </>
  );
};
