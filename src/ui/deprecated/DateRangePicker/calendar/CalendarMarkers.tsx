import { CalendarPart } from './CalendarPart';

type CalendarSelectionProps = {
  modifier: 'single' | 'start' | 'end' | 'segment';
  /** The range is still being chosen. */
  pending: boolean;
};

/** Lies under the number of a selected day. */
export class CalendarSelection extends CalendarPart<CalendarSelectionProps> {
  static displayName = 'CalendarSelection';

  override render() {
    const { modifier, pending } = this.props;
    return <div className={this.cx({ states: { pending }, modifiers: { [modifier]: true } })} />;
  }
}

export class CalendarHighlight extends CalendarPart<{ modifier: string }> {
  static displayName = 'CalendarHighlight';

  override render() {
    return <div className={this.cx({ modifiers: { [this.props.modifier]: true } })} />;
  }
}

type CalendarDatePeriodProps = { period: 'am' | 'pm'; color?: string | null };

/** The colour of half a day. */
export class CalendarDatePeriod extends CalendarPart<CalendarDatePeriodProps> {
  static displayName = 'CalendarDatePeriod';

  override render() {
    const { period, color } = this.props;
    return (
      <div
        className={this.cx({ modifiers: { [period]: true } })}
        style={color ? { backgroundColor: color } : undefined}
      />
    );
  }
}
