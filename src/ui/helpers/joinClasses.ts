/** A class list without the classes that aren't there. */
export const joinClasses = (...classes: (string | false | undefined)[]) =>
  classes.filter(Boolean).join(' ');
