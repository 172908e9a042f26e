import { Component } from 'react';
import { DateRangePickerBemMixin } from './DateRangePickerBemMixin';
import { PureRenderMixin } from './PureRenderMixin';

/** What the month, its days and their marks have in common. */
export abstract class CalendarPart<
  Props extends object,
  State extends object = object,
> extends Component<Props, State> {
  protected readonly cx = DateRangePickerBemMixin.cx;

  override shouldComponentUpdate(nextProps: Props, nextState: State) {
    return PureRenderMixin.shouldComponentUpdate.call(this, nextProps, nextState);
  }
}
