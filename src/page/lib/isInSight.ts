/** Whether the window can be seen; `restOutOfSight` keeps the mark. */
export const isInSight = () => !document.documentElement.hasAttribute('data-resting');
