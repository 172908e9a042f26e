import { describe, expect, test } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { StyledItem } from '../types';
import {
  getCellStylesConfig,
  type StyledRecords,
  type StylingActions,
} from './getCellStylesConfig';

const reduxData: StyledRecords = {
  user: { account_type_id: AccountType.Admin },
  phases: { 7: { color: 'FF8800', active: true }, 8: { color: '', active: true } },
  projects: { 1: { color: 'ABCDEF', active: true }, 2: { active: true } },
  timeoffTypes: {
    3: { timeoff_type_id: 3, timeoff_type_name: 'Leave', color: '34c754', active: 1 },
  },
};

const actions: StylingActions = {
  actionMode: TaskEditMode.ADD_EDIT,
  getOverrideCursor: () => 'pointer',
  isItemSelected: ({ entityId }) => entityId === '5',
  linkInfo: null,
};

const makeTask = (task_id: string, project_id = 1): StyledItem => ({
  type: 'task',
  entityId: task_id,
  entity: { task_id, project_id, phase_id: 0, start_date: '2024-05-06' },
});

test.each([
  [{ project_id: 1, phase_id: 7 }, 'ff8800'],
  [{ project_id: 1, phase_id: 8 }, 'abcdef'],
  [{ project_id: 2, phase_id: 0 }, '0095d8'],
  [{ timeoff_type_id: 3 }, '0095d8'],
])('an item of %j has the colour %s', (entity, color) => {
  const item = { type: 'task', entity };
  expect(getCellStylesConfig(item, reduxData, actions, false).color).toBe(color);
});

test('the configuration of a time off', () => {
  const item = { type: 'timeoff', entityId: '5', entity: { timeoff_type_id: 3 } };
  expect(getCellStylesConfig(item, reduxData, actions, true).config).toEqual({
    actionMode: 'addEdit',
    cursor: 'pointer',
    isLinking: undefined,
    isLinkOrigin: false,
    isSelectedAsLink: false,
    isPrintMode: true,
    isSelected: true,
    timeOffType: reduxData.timeoffTypes[3],
  });
});

describe('in link mode', () => {
  const linking = { ...actions, actionMode: TaskEditMode.LINK };
  const source = makeTask('1');
  const getConfig = (item: StyledItem, from: StylingActions) =>
    getCellStylesConfig(item, reduxData, from, false).config;

  test('a task may start a link, a time off may not', () => {
    expect(getConfig(source, linking).isEligibleLinkSource).toBe(true);
    expect(getConfig({ type: 'timeoff', entity: {} }, linking).isEligibleLinkSource).toBe(false);
  });

  test('a started link asks all but its origin whether they can end it', () => {
    const started = { ...linking, linkInfo: { base: source } };
    const origin = getConfig(source, started);
    expect(origin).toMatchObject({ isLinkOrigin: true, isSelectedAsLink: true, isLinking: source });
    expect(origin).not.toHaveProperty('isEligibleLinkTarget');
    expect(origin).not.toHaveProperty('isEligibleLinkSource');
    expect(getConfig(makeTask('2'), started).isEligibleLinkTarget).toBe(true);
    expect(getConfig(makeTask('3', 2), started).isEligibleLinkTarget).toBe(false);
  });
});
