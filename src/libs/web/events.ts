type StoppableEvent = Pick<Event, 'stopPropagation'>;
type CancellableEvent = Pick<Event, 'preventDefault' | 'stopPropagation'>;

export const preventDefaultAndStopPropagation = (evt?: CancellableEvent | null) => {
  evt?.preventDefault();
  evt?.stopPropagation();
};

/** @deprecated Use `preventDefaultAndStopPropagation`. */
export const prevent = preventDefaultAndStopPropagation;

export const stopPropagation = (evt?: StoppableEvent | null) => {
  evt?.stopPropagation();
};
