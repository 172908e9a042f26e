import { TasksListSVG } from './drawings/TasksListSVG';
import { IntroductionSlide } from './IntroductionSlide';

export const TasksList = () => (
  <IntroductionSlide heading="Task list" drawing={<TasksListSVG />}>
    Your scheduled tasks are displayed by day on the main screen.
  </IntroductionSlide>
);
