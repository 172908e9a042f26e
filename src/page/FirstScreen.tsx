import { TavroLogo } from '@/libs/theme/TavroLogo';
import { column, hint, product } from './firstScreen.css';

/** Stands where the day view will be. */
export const FirstScreen = () => (
  <main className={column}>
    <TavroLogo />
    <h1 className={product}>Desktop timer</h1>
    <p className={hint}>The day view isn't part of this build yet.</p>
  </main>
);
