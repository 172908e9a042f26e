import { type UseSelector, useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch } from '@/common/state/appThunk';
import type { TimerAppState } from '../state/timerAppState';
import type { TimerAppStore } from './createTimerAppStore';

export const useTimerAppSelectorStrict: UseSelector<TimerAppState> = useSelector;
export const useTimerAppDispatchStrict = useDispatch as () => AppDispatch<TimerAppState>;
export const useTimerAppStoreStrict = useStore as () => TimerAppStore;
