/*
 * Brings the sign-in form into the states that follow a submission. A wrapper fills the real
 * inputs after mounting and clicks the button, and the frame's replaced sign-in function then
 * decides whether the form ends up refused or stays busy.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Login } from '@/page/routes/Login';
import type { Entry } from '../Entry';
import { SignedInFrame } from '../SignedInFrame';

/**
 * React puts its own value property on each input to track changes. Writing through the
 * prototype's setter goes round that, so React notices the new text when the event arrives.
 */
const setValue = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;

/** Types into the form's fields and sends it. */
const Sent = ({ texts, children }: { texts: string[]; children: ReactNode }) => {
  const holder = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const inputs = [...(holder.current?.querySelectorAll('input') ?? [])];
    for (const [index, input] of inputs.entries()) {
      // Texts are matched to inputs by position, so the list needs one for each input.
      setValue?.call(input, texts[index]);
      // React listens at its root, so the event has to bubble.
      input.dispatchEvent(new Event('input', { bubbles: true }));
    }
    holder.current?.querySelector('button')?.click();
  }, [texts]);
  return (
    <div ref={holder} style={{ display: 'flex', flex: 1 }}>
      {children}
    </div>
  );
};

/**
 * Created per call, so no rejected promise lies about unhandled while the module loads.
 */
const refuse = () => Promise.reject({ error: 'No' });
/**
 * Never settles, which keeps the form busy.
 */
const wait = () => new Promise<never>(() => {});
const typed = ['milo@harbourlane.example', 'whatever'];

export default {
  title: 'Sign in',
  group: 'Screens',
  isAlwaysLight: true,
  states: {
    refused: (
      <SignedInFrame auth={{ signInWithPassword: refuse }}>
        <Sent texts={typed}>
          <Login />
        </Sent>
      </SignedInFrame>
    ),
    'no address': (
      <SignedInFrame>
        <Sent texts={['milo@', '']}>
          <Login />
        </Sent>
      </SignedInFrame>
    ),
    busy: (
      <SignedInFrame auth={{ signInWithPassword: wait }}>
        <Sent texts={typed}>
          <Login />
        </Sent>
      </SignedInFrame>
    ),
    empty: (
      <SignedInFrame>
        <Login />
      </SignedInFrame>
    ),
  },
} satisfies Entry;
