/*
 * Tests the heads of rows through what a user sees and presses: dragging a person, the menus of
 * people and projects, the buttons on a project, and how often the heads render. Each test builds
 * a store, renders SampleHead with it and checks which of the mocked actions were called. The menu
 * itself is never drawn; its entries are caught by the showSidebarMenu mock, from where a test can
 * list them or run one. Tests that render several heads in turn mostly unmount one before the
 * next, as the queries on screen search the whole document.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { type ComponentProps, Profiler } from 'react';
import { beforeAll, expect, test, vi } from 'vitest';
import { USER_PREFS_UPDATE } from '@/common/actions/currentUser/actionTypes';
import { setFilters } from '@/common/actions/search/filters';
import { searchService } from '@/common/search/service/SearchService';
import { logger } from '@/libs/logger/logger';
import { SkedZoom } from '@/libs/types/account';
import { renderInKit } from '@/ui/testing/renderInKit';
import { switchFlagsOff } from '../../testing/switchFlagsOff';
import type { SidebarMenuEntry } from '../../types/RowHeadActions';
import { createHeadStore, SampleHead } from './testing/SampleHead';

beforeAll(switchFlagsOff);

/**
 * Stands in for the row's actions. Apart from the mocks it offers the entries of the menu opened
 * last, and a way to choose one by its title.
 */
const createActions = () => {
  const menu: SidebarMenuEntry[] = [];
  return {
    menu,
    // A title that is not in the menu does nothing here, so the expectation after it is what
    // fails.
    choose: (title: string) => menu.find((entry) => entry.title === title)?.action(),
    showSidebarMenu: vi.fn((_: unknown, entries: readonly SidebarMenuEntry[]) => {
      // Replaces the contents but keeps the array, because the returned object and choose both
      // hold on to this one.
      menu.splice(0, menu.length, ...entries);
    }),
    setDragItem: vi.fn(),
    showPersonModal: vi.fn(),
    showAddTaskModal: vi.fn(),
    showSwitchPersonModal: vi.fn(),
    removeFromProjects: vi.fn(),
    showProjectModal: vi.fn(),
    toggleCollapsedProject: vi.fn(),
    updateProject: vi.fn(),
  };
};

type HeadProps = Omit<ComponentProps<typeof SampleHead>, 'actions'>;

const renderHead = (props: HeadProps) => {
  const actions = createActions();
  const view = renderInKit(<SampleHead {...props} actions={actions} />);
  // Waits for the action after the click, since the entries may be put together asynchronously. It
  // returns only the titles, in menu order.
  const openMenu = async () => {
    await view.user.click(screen.getByRole('button', { name: 'Menu' }));
    await waitFor(() => expect(actions.showSidebarMenu).toHaveBeenCalled());
    return actions.menu.map(({ title }) => title);
  };
  return { ...view, actions, openMenu };
};

test('a press on a person begins a drag, but not one on the menu or by a mere viewer', async () => {
  const store = createHeadStore();
  const { actions, openMenu, unmount } = renderHead({ store, personId: 4, rowHeight: 120 });
  const press = { clientX: 30, clientY: 40 };
  // A press with the secondary button must not start a drag; the click on the menu button that
  // follows must not either. Only then comes the plain press that does.
  fireEvent.mouseDown(screen.getByText('Sam Okafor'), { ...press, button: 2 });
  await openMenu();
  expect(actions.setDragItem).not.toHaveBeenCalled();
  fireEvent.mouseDown(screen.getByText('Sam Okafor'), press);
  expect(actions.setDragItem.mock.calls).toEqual([
    [
      expect.objectContaining({
        type: 'person-card',
        invisible: true,
        rowGroupTop: 0,
        rowHeight: 120,
        row: expect.objectContaining({ id: 'person-4' }),
        person: expect.objectContaining({ people_id: 4 }),
        ...press,
      }),
    ],
  ]);
  unmount();

  // The same plain press in a shared link view, where it has to stay without effect.
  const shared = createHeadStore({ user: { shared_link_view: true } });
  const viewed = renderHead({ store: shared, personId: 4 });
  fireEvent.mouseDown(screen.getByText('Sam Okafor'), press);
  expect(viewed.actions.setDragItem).not.toHaveBeenCalled();
});

test('the menu of a person has what the user may do, for the projects filtered by then', async () => {
  const store = createHeadStore();
  const { actions, openMenu, unmount } = renderHead({ store, personId: 4 });
  expect(await openMenu()).toEqual(['Allocate time', 'View profile']);
  // The head stays mounted while the filter changes, so the second opening shows that the menu
  // follows the filters of that moment and not those of the first render.
  await act(async () => {
    store.dispatch(setFilters([{ type: 'project', val: 'Studio', operator: '' }] as never));
  });
  expect(await openMenu()).toEqual(['Allocate time', 'View profile', 'Remove from project']);
  actions.choose('Remove from project');
  const [person, projects] = actions.removeFromProjects.mock.calls[0] ?? [];
  expect(person.people_id).toBe(4);
  expect(Array.isArray(projects)).toBe(true);
  unmount();

  // This user gets only the profile entry on person 4 and no menu button at all on person 3.
  const asMember = createHeadStore({ firstName: 'Sam' });
  const own = renderHead({ store: asMember, personId: 4 });
  expect(await own.openMenu()).toEqual(['View profile']);
  own.unmount();
  renderHead({ store: asMember, personId: 3 });
  expect(screen.queryByRole('button', { name: 'Menu' })).toBeNull();
});

test('under a project, the menu is about that project alone, and goes with it', async () => {
  const store = createHeadStore();
  const { actions, openMenu, container, unmount } = renderHead({
    store,
    personId: 4,
    projectId: 1,
  });
  // Unlike the row outside a project, this one offers removal without any project filter, and
  // passes on exactly project 1.
  expect(await openMenu()).toEqual(['View profile', 'Switch person', 'Remove from project']);
  actions.choose('Remove from project');
  expect(actions.removeFromProjects).toHaveBeenCalledWith(
    expect.objectContaining({ people_id: 4 }),
    [expect.objectContaining({ project_id: 1 })],
  );
  unmount();

  // No project has this id, so the head renders nothing. The first container is empty as well,
  // having been unmounted.
  const gone = renderHead({ store, personId: 4, projectId: 4711 });
  expect(container.textContent + gone.container.textContent).toBe('');
});

test('a press on what is left to log keeps the card where it is', async () => {
  // Six hours planned and none logged leave 06:00 to log, the text that the first half presses.
  const figures = { h: 6, logged: 0, capacity: 0, overtime: 0, totalCapacity: 0 };
  const timeRange = {
    loadState: 'LOADED',
    insights: { byPerson: { 4: figures }, byProject: {} },
  };
  const store = createHeadStore({ timeRange });
  const { actions, unmount } = renderHead({ store, personId: 4, logTimeView: true });
  fireEvent.mouseDown(screen.getByText('06:00'));
  expect(actions.setDragItem).not.toHaveBeenCalled();
  unmount();

  // Without logTimeView the same figures show a 0 instead, and a press on that does start a drag,
  // once.
  const planned = renderHead({ store, personId: 4 });
  fireEvent.mouseDown(screen.getByText('0'));
  expect(planned.actions.setDragItem).toHaveBeenCalledTimes(1);
});

test('the menu of a project asks first whether there is anything to shift', async () => {
  const store = createHeadStore();
  const all = ['Edit', 'Assign people', 'Add a phase', 'View project report'];
  const { actions, openMenu, unmount } = renderHead({ store, projectId: 1 });
  expect(await openMenu()).toEqual([...all, 'Shift timeline', 'Duplicate', 'Archive']);
  actions.choose('Archive');
  expect(actions.updateProject).toHaveBeenCalledWith(1, { active: 0 });
  expect(actions.showProjectModal).not.toHaveBeenCalled();
  unmount();

  // Project 5 is the reverse of project 1: it has a custom order of people to reset but nothing to
  // shift, so one optional entry takes the place of the other.
  const sorted = createHeadStore({ user: { prefs: { projview_people_order: { 5: {} } } } });
  const empty = renderHead({ store: sorted, projectId: 5 });
  expect(await empty.openMenu()).toEqual([...all, 'Reset sort', 'Duplicate', 'Archive']);
  empty.unmount();

  vi.spyOn(logger, 'error').mockReturnValue(undefined as never);
  // Fails just the next question to the search. The error must be logged, and no menu may open
  // with entries based on a guess.
  vi.spyOn(searchService, 'getSelectorValue').mockRejectedValueOnce(new Error('no worker'));
  const failed = renderHead({ store, projectId: 1 });
  await failed.user.click(screen.getByRole('button', { name: 'Menu' }));
  await waitFor(() => expect(logger.error).toHaveBeenCalled());
  expect(failed.actions.showSidebarMenu).not.toHaveBeenCalled();
});

test('each press on a project does one thing', async () => {
  const store = createHeadStore();
  // With no active people the card shows both the toggle, found by its 0, and the button for
  // assigning.
  const { actions, user, unmount } = renderHead({ store, projectId: 5, numActivePeople: 0 });
  await user.click(screen.getByText('0'));
  expect(actions.toggleCollapsedProject.mock.calls).toEqual([[5]]);
  expect(actions.showProjectModal).not.toHaveBeenCalled();
  await user.click(screen.getByRole('button', { name: 'Assign people' }));
  await user.click(screen.getByText('Website relaunch'));
  const project = expect.objectContaining({ project_id: 5 });
  // Comparing the full list of calls shows that the button opened the project once, on its team,
  // and that its press did not count as one on the card too.
  expect(actions.showProjectModal.mock.calls).toEqual([[project, 'team'], [project]]);
  unmount();

  const shared = createHeadStore({ user: { shared_link_view: true } });
  const viewed = renderHead({ store: shared, projectId: 5, numActivePeople: 0 });
  await viewed.user.click(screen.getByText('Website relaunch'));
  await viewed.user.click(screen.getByText('0'));
  expect(screen.queryByRole('button', { name: 'Assign people' })).toBeNull();
  expect(viewed.actions.showProjectModal).not.toHaveBeenCalled();
  // Someone with a shared link can still collapse a project, though not open it or assign people.
  expect(viewed.actions.toggleCollapsedProject).toHaveBeenCalledWith(5);
});

test('nothing is drawn anew for a change that no head shows', async () => {
  const store = createHeadStore();
  const onRender = vi.fn();
  renderInKit(
    <Profiler id="heads" onRender={onRender}>
      <SampleHead store={store} personId={4} />
      <SampleHead store={store} personId={4} projectId={1} />
      <SampleHead store={store} projectId={1} />
    </Profiler>,
  );
  // Lets updates left over from mounting finish, so that they are not counted towards the first
  // change.
  await act(async () => {});
  const change = async (key: string, val: number) => {
    // Starts from zero for each change, so the result is the number of renders that this one
    // dispatch caused.
    onRender.mockClear();
    await act(async () => void store.dispatch({ type: USER_PREFS_UPDATE, key, val }));
    return onRender.mock.calls.length;
  };
  expect(await change('sked_view', 2)).toBe(0);
  // The counterpart to the 0 above: a preference that the heads do show has to be noticed, or the
  // count would prove nothing.
  expect(await change('sked_zoom', SkedZoom.Compact)).toBeGreaterThan(0);
});
