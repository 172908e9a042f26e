import { expect, test } from 'vitest';
import { TaskStatusEnum } from '@/libs/constants/tasks';
import { getBorderRadius } from './getBorderRadius';
import { isInaccessibleDraftTask } from './isInaccessibleDraftTask';

test('corners are round only where the item begins or ends', () => {
  expect(getBorderRadius(true, true)).toBe('3px 3px 3px 3px');
  expect(getBorderRadius(true, false)).toBe('3px 0px 0px 3px');
  expect(getBorderRadius(false, false)).toBe('0px 0px 0px 0px');
});

test.each([
  ['a draft of a project', { status: TaskStatusEnum.Draft, project_id: 1 }, 'projects'],
  ['a draft without one', { status: TaskStatusEnum.Draft, project_id: null }, 'none'],
  ['a tentative task', { status: TaskStatusEnum.Tentative, project_id: 1 }, 'people, projects'],
])('%s is shown in these views: %s', (_, entity, views) => {
  const isShown = (isProjectPlanView: boolean) =>
    !isInaccessibleDraftTask({ type: 'task', entity }, isProjectPlanView);
  const shownIn = [isShown(false) && 'people', isShown(true) && 'projects'].filter(Boolean);
  expect(shownIn.join(', ') || 'none').toBe(views);
});
