import SyncWhite from '@/ui/deprecated/Icons/icon-sync-white';

const ON_TEXT_LINE = { verticalAlign: -2 };

/** Stands on items that are kept in step with an outside calendar. */
export const SyncMark = ({ color }: { color?: string }) => (
  <SyncWhite color={color} style={ON_TEXT_LINE} />
);
