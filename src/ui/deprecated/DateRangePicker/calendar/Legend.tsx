/*
 * Draws a list that explains the calendar's colours: first the selection, then the states in the
 * order of `stateDefinitions`. It compares its props shallowly, so definitions changed in place
 * don't redraw it.
 */
import { PureComponent } from 'react';
import { DateRangePickerBemMixin } from './DateRangePickerBemMixin';
import type { StateDefinitions } from './dateStates';

type LegendProps = {
  /** What the colour of the selection means. */
  selectedLabel: string;
  /**
   * A state needs both a label and a colour to be listed. The picker's default, `{ __default: {}
   * }`, has neither and leaves only the selection.
   */
  stateDefinitions: StateDefinitions;
};

/** Tells what the colours of the days mean. */
export class Legend extends PureComponent<LegendProps> {
  /**
   * `cx` reads this from the constructor, which gives the list its own class when called without
   * options.
   */
  static displayName = 'Legend';

  private readonly cx = DateRangePickerBemMixin.cx;

  override render() {
    const { selectedLabel, stateDefinitions } = this.props;
    const label = this.cx({ element: 'LegendItemLabel' });
    const item = this.cx({ element: 'LegendItem' });
    return (
      <ul className={this.cx()}>
        <li className={item}>
          <span
            className={this.cx({ element: 'LegendItemColor', modifiers: { selection: true } })}
          />
          <span className={label}>{selectedLabel}</span>
        </li>
        {Object.entries(stateDefinitions).map(
          ([state, definition]) =>
            definition.label &&
            definition.color && (
              <li key={state} className={item}>
                <span
                  className={this.cx({ element: 'LegendItemColor' })}
                  style={{ backgroundColor: definition.color }}
                />
                <span className={label}>{definition.label}</span>
              </li>
            ),
        )}
      </ul>
    );
  }
}
