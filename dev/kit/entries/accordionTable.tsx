/*
 * Shows the accordion table with made-up hours, from no rows at all up to ten thousand. The rows
 * are built once at load, by makeRow for the hours and from the same teams again for the months.
 * Report adds headers and a computed footer, sets the print context and hands the table the
 * element that scrolls around it. A state that passes its own data replaces what Report put
 * together.
 */
import { format } from 'date-fns';
import { type ComponentProps, useRef, useState } from 'react';
import { PrintContextProvider, usePrintContext } from '@/common/contexts/PrintContext';
import AccordionTable from '@/ui/deprecated/AccordionTable';
import type {
  AccordionTableData,
  TableRow,
} from '@/ui/deprecated/AccordionTable/AccordionTableData';
import type { Entry } from '../Entry';

const HEADERS: AccordionTableData['headers'] = [
  { label: 'Team', align: 'flex-start', grow: true },
  { label: 'People', width: 120 },
  { label: 'Scheduled', width: 140 },
  { label: 'Logged', width: 140 },
  { label: 'Used', width: 120, isPercent: true, formatter: (cell) => `${cell ?? 0}%` },
];

/**
 * Cells stand in the order of HEADERS. A row without children counts as one person, and the share
 * is rounded: 980.25 of 1234.567 hours gives 79. A scheduled value of 0 would give NaN or
 * Infinity, so the rows built here stay above it. The name doubles as the id.
 */
const makeRow = (name: string, scheduled: number, logged: number, children?: TableRow[]) => ({
  id: name,
  data: [name, children?.length ?? 1, scheduled, logged, Math.round((logged / scheduled) * 100)],
  children,
});

const TEAMS: TableRow[] = [
  makeRow('Design', 1234.567, 980.25, [
    makeRow('Ada Lund', 410, 402.5),
    makeRow('Illustration', 600, 640, [
      makeRow('Bo Reyes', 300, 320),
      makeRow('Studio abroad', 300, 320, [
        makeRow('Cleo Ames', 150, 160.125),
        makeRow('Dev Anand', 150, 160),
      ]),
    ]),
    makeRow('Emil Horn', 224.567, 0),
  ]),
  makeRow('Engineering', 860, 1012, [
    makeRow('Fay Osei', 430, 512),
    makeRow('Gil Marsh', 430, 500),
  ]),
  makeRow('Freelance', 40, 12),
  makeRow('A team whose name says more than any column could ever hold '.repeat(4), 8, 9),
];

/**
 * The remainders keep scheduled within 100 to 136 and logged within 0 to 159, so some rows pass
 * 100 percent: index 22 has 154 of 122 hours, which makes 126.
 */
const MANY = Array.from({ length: 10_000 }, (_, index) =>
  makeRow(`Project ${index + 1}`, 100 + (index % 37), (index * 7) % 160),
);

const MONTHS = Array.from({ length: 12 }, (_, month) => ({
  label: format(new Date(2024, month), 'MMM'),
  width: 84,
}));

/** More columns than most windows hold. */
const BY_MONTH: AccordionTableData = {
  headers: [{ label: 'Team', align: 'flex-start', grow: true }, ...MONTHS, { label: 'Year' }],
  rows: [...TEAMS, ...TEAMS, ...TEAMS].map(({ data: [name], children }, index) => {
    // What cancels out leaves next to nothing.
    const amounts = MONTHS.map((_, month) => (index === 2 ? -0.001 : 1000.25 + index * month));
    // The sum needs no start value because there are twelve amounts. At index 1 they run from
    // 1000.25 to 1011.25 and add up to 12069.
    const data = [...amounts, amounts.reduce((sum, each) => sum + each)];
    const toRow = (child: TableRow) => ({ data: [child.data[0], ...data] });
    // The teams come three times, so the index and not the name is the id. Children repeat the
    // amounts of their parent, and their own children are dropped.
    return { id: index, data: [name, ...data], children: children?.map(toRow) };
  }),
  footer: ['All', ...MONTHS.map(() => 12_345.5), 148_146].map((label) => ({ label })),
};

const PRINTING = { isPrinting: true };

/**
 * Adds up the top rows alone, as children would count twice. The share comes from the totals and
 * not from the shares: TEAMS has 2013.25 of 2142.567 hours, so 94. Without rows, the 1 in place of
 * 0 keeps the share at 0 instead of NaN.
 */
const getFooter = (rows: TableRow[]) => {
  const sum = (col: number) => rows.reduce((total, { data }) => total + Number(data[col]), 0);
  const used = Math.round((sum(3) / (sum(2) || 1)) * 100);
  return ['All', sum(1), sum(2), sum(3), used].map((label) => ({ label }));
};

type Props = Partial<ComponentProps<typeof AccordionTable>> & {
  rows?: TableRow[];
  height?: number;
  isPrinting?: boolean;
};

/** On paper there is nothing to scroll: what is too wide makes the whole sheet smaller. */
const Scroller = ({ height, ...rest }: ComponentProps<'div'> & { height?: number }) => {
  // Read here and not in Report, because the context holds the overrides only below its provider.
  const { isPrinting } = usePrintContext();
  const style = isPrinting ? undefined : { height, overflow: 'auto' };
  return <div {...rest} style={{ width: '100%', ...style }} />;
};

const Report = ({ rows = [], height, isPrinting, ...rest }: Props) => {
  const wrapper = useRef<HTMLDivElement>(null);
  // State keeps the first object, so the table gets the same one at each render. Rows that change
  // later are not taken over.
  const [data] = useState({ headers: HEADERS, rows, footer: getFooter(rows) });
  return (
    <PrintContextProvider overrides={isPrinting ? PRINTING : undefined}>
      <Scroller ref={wrapper} height={height}>
        <AccordionTable data={data} wrapperRef={wrapper} {...rest} />
      </Scroller>
    </PrintContextProvider>
  );
};

export default {
  title: 'Accordion table',
  group: 'Tables and lists',
  isAlwaysLight: true,
  states: {
    report: <Report rows={TEAMS} />,
    'ten thousand rows': <Report rows={MANY} height={300} disableAccordion />,
    'in a low window': <Report rows={TEAMS} height={140} />,
    'by month': <Report data={BY_MONTH} />,
    'on paper': <Report rows={TEAMS} isPrinting />,
    'never opens': <Report rows={TEAMS.slice(2, 3)} disableAccordion />,
    'no rows': <Report rows={[]} />,
    'no rows, with a message': <Report rows={[]} noResultsMessage="Nobody logged time." />,
  },
} satisfies Entry;
