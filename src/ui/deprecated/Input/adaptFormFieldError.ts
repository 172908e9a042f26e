/** What the form's state tells of a field, as the text field's `errors` take it. */
export const adaptFormFieldError = (error?: { message?: string } | null): string[] | undefined =>
  error?.message ? [error.message] : undefined;
