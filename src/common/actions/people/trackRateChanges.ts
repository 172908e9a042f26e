import { trackEvent } from '../../lib/analytics';

type Rate = string | number | null;

type RateChange = {
  from_rate: Rate;
  to_rate: Rate;
  scope: 'person' | 'role';
  page: string;
  person_id?: number;
  role_id?: number;
};

/** Reports a changed hourly rate; an unchanged one sends nothing. */
export const trackRateChanges = (change: RateChange): void => {
  if (change.from_rate !== change.to_rate) trackEvent('Set hourly rate', change);
};
