import { useQuery } from '@tanstack/react-query';
import { parseTavroDate } from '@/libs/dates/dateText';
import type { DaySpan } from '@/libs/types/daySpan';
import { MakeRequestPagination, makeRequest } from './makeRequest/makeRequest';
import { Resources } from './Resources';

type RawTimeframe = DaySpan & { id: number; name: string };

export type Timeframe = { id: number; name: string; startDate: Date; endDate: Date };

export const formatTimeFramesFromApi = (timeframes: RawTimeframe[]): Timeframe[] =>
  timeframes.map(({ id, name, start_date, end_date }) => ({
    id,
    name,
    startDate: parseTavroDate(start_date),
    endDate: parseTavroDate(end_date),
  }));

/** Earliest first; null when the service has nothing to say. */
export const getTimeframes = async (): Promise<Timeframe[] | null> => {
  const timeframes = await makeRequest<RawTimeframe[] | undefined>({
    resource: Resources.Timeframes,
    method: 'GET',
    query: { sort: 'start_date' },
    pagination: MakeRequestPagination.Off,
  });
  return timeframes ? formatTimeFramesFromApi(timeframes) : null;
};

export const useGetTimeframes = () =>
  useQuery({ queryKey: [Resources.Timeframes], queryFn: getTimeframes });
