import type { Component } from 'react';
import { shallowEqual } from './shallowEqual';

/** Draws a component again only when a day, or anything that isn't a date, has changed. */
export const PureRenderMixin = {
  shouldComponentUpdate(
    this: Pick<Component<object, object>, 'props' | 'state'>,
    nextProps: object,
    nextState: object | null,
  ): boolean {
    return !shallowEqual(this.props, nextProps) || !shallowEqual(this.state, nextState);
  },
};
