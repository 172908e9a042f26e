import type { ComponentProps } from 'react';
import { TextButton } from '@/ui/deprecated/Kestova/Buttons/TextButton';

/** Leads to another screen with `as={Link}` and `to`; without them it is a button. */
const TextLink = ({
  appearance = 'zorl-underline',
  ...props
}: ComponentProps<typeof TextButton>) => <TextButton {...props} appearance={appearance} />;

export default TextLink;
