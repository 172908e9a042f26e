import { TavroLogo } from '@/libs/theme/TavroLogo';
import { column, hint, product } from './firstScreen.css';

/** Stands where the day view will be. */
export const FirstScreen = () => (
  <main className={column}>
    <TavroLogo />
    <h1 className={product}>Desktop timer</h1>
    <p className={hint}>Signing in and the day view aren't part of this build yet.</p>
  </main>
);
