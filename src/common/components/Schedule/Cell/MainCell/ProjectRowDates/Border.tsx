import { border } from './projectRowDates.css';

/** The line at a project's first or last day. */
export const Border = ({ left }: { left: string }) => <div className={border} style={{ left }} />;
