/** The saved view that an address names, null for none; not a number for an unreadable id. */
export const getViewIdFromSearchParams = (search: string): number | null => {
  const view = new URLSearchParams(search).get('view');
  return view ? Number.parseInt(view, 10) : null;
};
