import { type ReactNode, useState } from 'react';
import { Button } from '@/ui/deprecated/Button/Button';

type OpenableProps = { label: string; children: (close: () => void) => ReactNode };

/** A button, and what it opens. */
export const Openable = ({ label, children }: OpenableProps) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Button appearance="secondary" onClick={() => setIsOpen(true)}>
        {label}
      </Button>
      {isOpen && children(() => setIsOpen(false))}
    </>
  );
};
