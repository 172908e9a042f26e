/*
 * Shows the Table filled with made-up people and projects. makePeople derives the people from
 * their index, toRow turns a person into cells, and PeopleTable holds the rows, their sort and the
 * last action told. Rows are sorted here: the headers and the Sort menu end in sortBy, which
 * stores the new sort together with the reordered rows and so passes both to the table. Page wraps
 * each table in a router, which the links in the cells need.
 */
import { type ComponentProps, type ReactNode, useRef, useState } from 'react';
import { MemoryRouter } from 'react-router';
import styled from 'styled-components';
import type { SortDirection } from '@/libs/types/userPreferences';
import { Button } from '@/ui/deprecated/Button';
import IconFolder from '@/ui/deprecated/Kestova/Icons/Icon/IconFolder';
import { IconTrash } from '@/ui/deprecated/Kestova/Icons/Icon/IconTrash';
import Table from '@/ui/deprecated/Table';
import type { TableRow } from '@/ui/deprecated/Table/TableRow';
import type { Entry } from '../Entry';

type Person = { id: number; name: string; team?: string; role?: string; hours: number };

const { EmptyCell, HoverLink, HoverLinkIcon, HoverLinks, Sort, Tags, Text, Viewing } = Table;

const TEAMS = ['Design', 'Exhibitions', 'Visitors'];
const NAMES = ['Ann Lee', 'Bea Álvarez', 'Chidi Okafor', 'Dana Fox', 'Eli Ng', 'Fay Holm'];
/**
 * The gap gives ids 1, 5, 9 and so on no role, which shows the empty cell.
 */
const ROLES = ['Illustrator', undefined, 'Guide', 'Producer'];

/**
 * Nothing is random, so the same count gives the same people each time. Id 7 becomes 'Bea Álvarez
 * 7' in Exhibitions, a Producer with 20 + 49 % 21 = 27 hours. The first six names go without a
 * number.
 */
const makePeople = (count: number): Person[] =>
  Array.from({ length: count }, (_, id) => ({
    id,
    name: `${NAMES[id % NAMES.length]}${id < NAMES.length ? '' : ` ${id}`}`,
    team: TEAMS[id % TEAMS.length],
    role: ROLES[id % ROLES.length],
    hours: 20 + ((id * 7) % 21),
  }));

/**
 * The order counts: the Sort menu takes the first three by position, so a column that can't be
 * sorted has to come after them.
 */
const COLUMNS = [
  { key: 'name', title: 'Name', width: '32%' },
  { key: 'team', title: 'Team' },
  { key: 'role', title: 'Role' },
  { key: 'hours', title: 'Hours', sortable: false, width: 72 },
  { key: 'links', width: 80 },
];

/**
 * A cell is either a plain value or a function that renders it. The key is the number id, but
 * selected keys are compared as strings further down.
 */
const toRow = ({ id, name, team, role, hours }: Person): TableRow => ({
  key: id,
  canEdit: true,
  name: () => (
    <HoverLink to={`/people/${id}`} primary>
      {name}
    </HoverLink>
  ),
  team,
  role: () => (role ? <Tags tags={[role]} /> : <EmptyCell />),
  hours,
  links: () => (
    <HoverLinks>
      <HoverLinkIcon to={`/people/${id}/edit`} icon={<IconFolder size={20} />} label="Projects" />
    </HoverLinks>
  ),
});

/** The page that the table fills: it leaves room for the bar above and the one beside. */
const Frame = styled.div`
  @media screen {
    position: relative;
    width: 860px;
    overflow: hidden;

    > div {
      position: absolute;
      inset: -60px 0 0 -60px;
      transform: scale(1);
    }
  }
  @media print {
    width: 100%;
    height: auto !important;
  }
`;

/**
 * The height is an inline style, which is why the print rule in Frame needs !important to let a
 * printed table grow with its rows. The transform there changes nothing in size, but makes the
 * inner div the containing block of fixed descendants, so they are placed in the frame and not in
 * the browser's window.
 */
const Page = ({ children, height = 420 }: { children: ReactNode; height?: number }) => (
  <MemoryRouter>
    <Frame style={{ height }}>
      <div>{children}</div>
    </Frame>
  </MemoryRouter>
);

type Props = Partial<ComponentProps<typeof Table<Person>>> & { people: Person[]; height?: number };

/**
 * A missing value counts as '', so people without a role come first in ascending order and last in
 * descending order.
 */
const compare = (one = '', other = '') => one.localeCompare(other);

/**
 * The remaining props are spread last on the Table, so a state can replace what is set here, even
 * sortBy, without touching the sort that is kept in state.
 */
const PeopleTable = ({ people, height, ...props }: Props) => {
  // This describes the order that makeTeams has already given the rows; nothing is sorted on
  // mount.
  const [sort, setSort] = useState<{ by: 'name' | 'team' | 'role'; order: SortDirection }>({
    by: 'team',
    order: 'asc',
  });
  // people is read on the first render alone. From then on sorting and deleting work on this copy
  // of the list.
  const [sorted, setSorted] = useState(people);
  const [isActive, setIsActive] = useState(true);
  const [told, setTold] = useState('');
  const table = useRef<Table<Person>>(null);

  const sortBy = (key: string, order: SortDirection) => {
    // A key other than name or role, '' included, falls back to team. That leaves the three keys
    // whose values are text, as compare needs.
    const by = key === 'name' || key === 'role' ? key : 'team';
    const sign = order === 'desc' ? -1 : 1;
    setSort({ by, order });
    // toSorted makes a new array, so the shared PEOPLE keeps its order. The sort is stable: sorted
    // by role and then by team, people stay in role order within a team.
    setSorted(sorted.toSorted((one, other) => sign * compare(one[by], other[by])));
  };

  return (
    <Page height={height}>
      <Table
        ref={table}
        columns={COLUMNS}
        rows={sorted}
        rowRenderer={toRow}
        sortBy={sort.by}
        sortOrder={sort.order}
        nonGroupKeys={['name', 'role']}
        onSortByChange={sortBy}
        onSortOrderChange={(order) => sortBy(sort.by, order)}
        renderActions={() => (
          <>
            <Sort
              value={{ type: sort.by, dir: sort.order }}
              columns={COLUMNS.slice(0, 3)}
              onChange={({ value }) => {
                // A value such as 'role-desc' splits into the key 'role' and the order 'desc'. Any
                // order but 'desc' is taken as ascending.
                const [key = '', order] = String(value).split('-');
                sortBy(key, order === 'desc' ? 'desc' : 'asc');
              }}
            />
            <Viewing
              actionLeft={<output>{told}</output>}
              optionsLeft={[
                { label: 'Active', isSelected: isActive, onChange: setIsActive },
                { label: 'Archived', isSelected: !isActive },
              ]}
              optionsRight={[{ label: 'Contractors' }, { label: 'Employees' }]}
            />
          </>
        )}
        getMultiSelectActions={(keys) => [
          {
            label: 'Delete',
            icon: IconTrash,
            action: () => {
              setTold(`Delete ${keys.length}`);
              // The ids are numbers and the keys are compared as text, so includes would find
              // nothing without String.
              setSorted(sorted.filter(({ id }) => !keys.includes(String(id))));
              // The table keeps what is left out selected: it may have been filtered out.
              table.current?.clearAll();
            },
          },
        ]}
        {...props}
      />
    </Page>
  );
};

/**
 * Sorting in place is fine, as makePeople returns a fresh array. Nine people give Design the ids
 * 0, 3 and 6, Exhibitions 1, 4 and 7, and Visitors 2, 5 and 8.
 */
const makeTeams = (count: number) =>
  makePeople(count).sort((one, other) => compare(one.team, other.team));

const PEOPLE = makeTeams(9);

const LONG_NAME = 'and everybody who ever wrote to them, called them or came by '.repeat(3);

/**
 * 'a' and 'b' name p1 as their parent and come right after it. The state's rowRenderer puts
 * canEdit: true before the row's own fields, so the false of p3 wins.
 */
const PROJECTS: TableRow[] = [
  { key: 'p1', entity: 'p1', name: 'Website relaunch', team: 'Design', color: '#2E5FE8' },
  { key: 'a', parent: 'p1', name: 'Sketches', team: <EmptyCell disabled />, color: '#9b8cff' },
  { key: 'b', parent: 'p1', name: 'Build', team: <Text disabled>Not planned yet</Text> },
  {
    key: 'p2',
    name: 'A catalogue of all the paintings that nobody has seen since the great flood',
    team: <HoverLink to="/teams/9">Visitors, and everybody who ever wrote to them</HoverLink>,
    color: '#E62768',
    onClick: () => {},
  },
  { key: 'p3', name: 'Spring fair', team: 'Exhibitions', canEdit: false },
  { key: 'p4', name: '', render: () => 'Loading more…', selectable: false },
];

const MANY = makePeople(10_000);

/**
 * The ten thousand rows are mounted after a press of the button, so the other states can be looked
 * at without them. MANY is in the order of its ids, not by team, and the sortBy passed here takes
 * the place of 'team' with a key that forms no groups.
 */
const LongTable = () => {
  const [isShown, setIsShown] = useState(false);
  if (isShown) return <PeopleTable people={MANY} height={600} sortBy="name" />;
  return <Button onClick={() => setIsShown(true)}>Ten thousand people</Button>;
};

export default {
  title: 'Grouped table',
  group: 'Tables and lists',
  isAlwaysLight: true,
  states: {
    people: <PeopleTable people={PEOPLE} />,
    'projects with phases': (
      <Page height={400}>
        <Table
          rows={PROJECTS}
          rowRenderer={(row) => ({ canEdit: true, ...row })}
          columns={[
            { key: 'name', title: 'Project', width: '56%' },
            { key: 'team', title: 'Team', width: '36%' },
          ]}
        />
      </Page>
    ),
    'a long group, on paper': (
      <PeopleTable
        people={makeTeams(40).map((person) => ({
          ...person,
          team: `${person.team} ${LONG_NAME}`,
        }))}
        printMode
      />
    ),
    'nothing to select': (
      <PeopleTable people={PEOPLE.slice(0, 1)} selectable={false} height={200} />
    ),
    nobody: <PeopleTable people={[]} height={80} />,
    long: <LongTable />,
  },
} satisfies Entry;
