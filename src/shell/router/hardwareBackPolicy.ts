import { navigation } from '@/handles/navigation';
import { exitApp } from '@/platform/input/hardwareBack';

const LEAVING = ['loadingInitial', 'appIntro', 'login'];
const STAYING = ['listHC', 'listHome', 'dashboard', 'roomStack', 'scene', 'speaker', 'setting'];

/** The phone's back button: out of the app before sign-in, nowhere from the main screens, else one screen back. */
export function goBackByButton(): boolean {
  const key = navigation.currentKey() ?? '';
  if (LEAVING.includes(key)) exitApp();
  else if (!STAYING.includes(key)) navigation.back();
  return true;
}
