import { TimerEntriesSVG } from './drawings/TimerEntriesSVG';
import { IntroductionSlide } from './IntroductionSlide';

export const TimerEntries = () => (
  <IntroductionSlide heading="Time entries" drawing={<TimerEntriesSVG />} drawingOffset={15}>
    Start a timer using a scheduled task, or create a new one.
  </IntroductionSlide>
);
