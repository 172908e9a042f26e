import { useRef } from 'react';
import { isDateInLockPeriod } from '@/common/dunavo/util/isDateInLockPeriod';
import type { DateText } from '@/libs/types/dateText';
import { Button } from '@/ui/deprecated/Button';
import { DropdownSelect } from '@/ui/deprecated/DropdownSelect';
import Hotkeys from '@/ui/deprecated/Hotkeys/Hotkeys';
import Icons from '@/ui/deprecated/Icons';
import { colors } from '../../theme';
import { getDayTitle } from './getDayTitle';
import { addButton, heading, lock, menuTrigger, row, titleLine, tools } from './topPreviews.css';
import { type MenuDialogs, useMenuOptions } from './useMenuOptions';

type TopDatePreviewProps = MenuDialogs & {
  /** The shown day. */
  date: DateText;
  today: DateText;
  /** The week strip is open. */
  isDatesVisible: boolean;
  loggedTimeLockPeriodDates: { latest: DateText | null };
  toggleDates: () => void;
  toToday: () => void;
  addNewTask: () => void;
};

const MENU_DISTANCE = 4;

const TopDatePreview = ({
  date,
  today,
  isDatesVisible,
  loggedTimeLockPeriodDates,
  toggleDates,
  toToday,
  addNewTask,
  ...dialogs
}: TopDatePreviewProps) => {
  const title = useRef<HTMLButtonElement>(null);
  const menuOptions = useMenuOptions(dialogs);
  const isToday = date === today;
  const isLocked = isDateInLockPeriod(date, loggedTimeLockPeriodDates.latest);

  /** What has the focus may go with the strip. */
  const leaveDates = (leave: () => void) => () => {
    title.current?.focus({ preventScroll: true });
    leave();
  };

  return (
    <header className={row}>
      <h1 className={heading}>
        <button
          ref={title}
          type="button"
          className={titleLine}
          aria-expanded={isDatesVisible}
          onClick={toggleDates}
        >
          {getDayTitle(date, today)}
          {isLocked && (
            <span className={lock} role="img" aria-label="Locked">
              <Icons.LockOutline size={24} />
            </span>
          )}
          {!isDatesVisible && <Icons.Down color={colors.blueBayoux} />}
        </button>
      </h1>
      {isDatesVisible ? (
        <>
          <Hotkeys keyMap={{ Escape: leaveDates(toggleDates) }} />
          <Button
            appearance="tertiary"
            size="small"
            icon={isToday ? undefined : Icons.Back}
            onClick={leaveDates(toToday)}
          >
            Close
          </Button>
        </>
      ) : (
        <div className={tools}>
          <Button
            className={addButton}
            appearance="secondary-dark"
            size="small"
            title="Add a task"
            aria-label="Add a task"
            disabled={isLocked}
            onClick={addNewTask}
          >
            +
          </Button>
          <DropdownSelect
            options={menuOptions}
            appearance="empty"
            align="bottom-left"
            distance={MENU_DISTANCE}
            hideDownIcon
          >
            <span className={menuTrigger} role="img" aria-label="Menu">
              <Icons.Kebab size={14} color={colors.blueBayoux} />
            </span>
          </DropdownSelect>
        </div>
      )}
    </header>
  );
};

export default TopDatePreview;
