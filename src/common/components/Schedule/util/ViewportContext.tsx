import {
  createContext,
  type Dispatch,
  type ReactNode,
  type SetStateAction,
  useMemo,
  useState,
} from 'react';
import { useProvidedContext } from '@/libs/hooks/useProvidedContext';
import { VisibleTasksContextProvider } from './VisibleTasksContext';

type Setter<Value> = Dispatch<SetStateAction<Value>>;
type LinkCounts = Readonly<Record<string, number>>;

type ViewportSetters = {
  setBoundaryCol: Setter<number>;
  setHeightsUpdatedAt: Setter<number>;
  setParentLinkCount: Setter<LinkCounts>;
  setRowsUpdatedAt: Setter<number>;
};

/** The stamps are readings of the page's high-resolution clock, to compare. */
type Viewport = ViewportSetters & {
  /** First week column of the block in which the visible ones begin. */
  boundaryCol: number;
  heightsUpdatedAt: number;
  /** How many links are drawn from each task, by task id. */
  parentLinkCount: LinkCounts;
  rowsUpdatedAt: number;
};

const ViewportContext = createContext<Viewport | null>(null);
const ViewportSettersContext = createContext<ViewportSetters | null>(null);

/** What the parts of a schedule grid tell each other past its cells. */
export const ViewportContextProvider = ({ children }: { children?: ReactNode }) => {
  const [boundaryCol, setBoundaryCol] = useState(0);
  const [heightsUpdatedAt, setHeightsUpdatedAt] = useState(0);
  const [parentLinkCount, setParentLinkCount] = useState<LinkCounts>({});
  const [rowsUpdatedAt, setRowsUpdatedAt] = useState(0);

  const setters = useMemo(
    () => ({ setBoundaryCol, setHeightsUpdatedAt, setParentLinkCount, setRowsUpdatedAt }),
    [],
  );
  const viewport = useMemo(
    () => ({ ...setters, boundaryCol, heightsUpdatedAt, parentLinkCount, rowsUpdatedAt }),
    [setters, boundaryCol, heightsUpdatedAt, parentLinkCount, rowsUpdatedAt],
  );

  return (
    <ViewportSettersContext value={setters}>
      <ViewportContext value={viewport}>
        <VisibleTasksContextProvider>{children}</VisibleTasksContextProvider>
      </ViewportContext>
    </ViewportSettersContext>
  );
};

export const useViewportContext = () => useProvidedContext(ViewportContext);

/** For those who only tell: they aren't drawn again when a value changes. */
export const useViewportSettersContext = () => useProvidedContext(ViewportSettersContext);
