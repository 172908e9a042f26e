import { EditingYourTimeSVG } from './drawings/EditingYourTimeSVG';
import { IntroductionSlide } from './IntroductionSlide';

export const EditingYourTime = () => (
  <IntroductionSlide heading="Editing your time" drawing={<EditingYourTimeSVG />}>
    You can edit and delete time entries, and manually add time against tasks.
  </IntroductionSlide>
);
