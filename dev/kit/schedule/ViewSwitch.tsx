/*
 * Draws the buttons above the schedule: which view, how wide a day is, and the edit mode. It keeps
 * no state of its own. The pressed buttons are worked out from the schedule's context on each
 * render, and a click writes back to that context, or places the host's context menu.
 */
import { useScheduleContext } from '@/common/dunavo/ScheduleContext';
import { DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import type { ScheduleHost } from '@/page/components/TimerSchedule/useScheduleHost';
import { bar, choice, group, modes } from './teamSchedule.css';

/**
 * A day width equal to none of these leaves all three buttons unpressed.
 */
const ZOOMS = [
  ['Month', DAY_WIDTH.MONTH],
  ['Week', DAY_WIDTH.WEEK],
  ['Day', DAY_WIDTH.DAY],
] as const;

const MENU_OFFSET = 52;

type ChoicesProps = { choices: [name: string, isChosen: boolean, choose: () => void][] };

/**
 * A click on the chosen button does nothing, so the context is not set again to what it has.
 */
const Choices = ({ choices }: ChoicesProps) => (
  <div className={group}>
    {choices.map(([name, isChosen, choose]) => (
      <button
        key={name}
        type="button"
        className={choice}
        aria-pressed={isChosen}
        onClick={() => !isChosen && choose()}
      >
        {name}
      </button>
    ))}
  </div>
);

/** What the web app has above its schedule, as far as it changes the view. */
export const ViewSwitch = ({ host }: { host: ScheduleHost }) => {
  const context = useScheduleContext();
  const { viewType, logTimeViewType, dayWidth, setDayWidth } = context;
  const isProjects = viewType === 'projects';

  // Returns the click handler instead of acting at once, since it is called during rendering. Both
  // values are set each time: leaving "Logged time" for "People" changes only the flag, as both
  // have the view type 'people'.
  const show = (next: typeof viewType, isLogTime: boolean) => () => {
    context.setViewType(next);
    context.setLogTimeViewType(isLogTime);
  };
  // With the button's bottom edge at 40 and a corner 60 high, the menu is given a top of 40 + 60 +
  // 52 = 152.
  const openModes = ({ currentTarget }: { currentTarget: Element }) => {
    const { left, bottom } = currentTarget.getBoundingClientRect();
    // The menu opens somewhat above the place that it is given.
    host.setContextMenuPosition({ left, top: bottom + host.cornerHeight + MENU_OFFSET });
  };

  return (
    <div className={bar}>
      <Choices
        choices={[
          ['People', !isProjects && !logTimeViewType, show('people', false)],
          ['Project plan', isProjects && !logTimeViewType, show('projects', false)],
          ['Logged time', logTimeViewType, show('people', true)],
        ]}
      />
      <Choices
        choices={ZOOMS.map(([name, width]) => [name, dayWidth === width, () => setDayWidth(width)])}
      />
      <button type="button" className={modes} onClick={openModes}>
        Edit mode: {host.actionMode}
      </button>
    </div>
  );
};
