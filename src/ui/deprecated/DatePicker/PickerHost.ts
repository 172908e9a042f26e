import type { KeyboardEvent } from 'react';
import type { GivenDate } from '@/libs/types/dateText';

/** What `InputHandler` and `KeyHandler` are bound to: a picker with its dates in its state. */
export interface PickerHost<Attribute extends string, TextAttribute extends string> {
  readonly state: Readonly<Record<Attribute, Date | null> & Record<TextAttribute, string>>;
  readonly props: {
    readonly minimumDate?: Date | null;
    readonly disableDayFn?: (date: Date) => boolean | undefined;
    readonly lockPeriod?: { readonly latest?: GivenDate | null } | null;
    readonly onTabKey?: (event: KeyboardEvent) => void;
  };
  setState(part: object): void;
  format(date: Date): string;
  hide(): void;
  onHidden?(): void;
  hasLockPeriodAccess?(date: Date): boolean;
}

/** Whether the host's range stays valid with this date at this end; for ranges only. */
export type RangeValidator<Attribute extends string> = (attr: Attribute, date: Date) => boolean;
