import { hiddenFileInput } from './hiddenFileInput.css';

type HiddenFileInputProps = { accept?: string; onChange?: (file: File) => void };

/** Stands in a label, which opens the system's file chooser. */
export const HiddenFileInput = ({ accept = 'image/*', onChange }: HiddenFileInputProps) => (
  <input
    type="file"
    className={hiddenFileInput}
    accept={accept}
    // Else the same file couldn't be chosen again.
    onClick={({ currentTarget }) => {
      currentTarget.value = '';
    }}
    onChange={({ target }) => {
      const file = target.files?.[0];
      if (file) onChange?.(file);
    }}
  />
);
