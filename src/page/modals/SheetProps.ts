export interface SheetProps {
  open: boolean;
  onToggle: (open: boolean) => void;
}
