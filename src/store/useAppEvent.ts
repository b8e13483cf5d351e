import { useEffect } from 'react';
import { useNewest } from '@/platform/views/useNewest';
import { type AppEvent, eventBus } from '@/store/appEvents';

/** Listens to an app event while the component is mounted. */
export function useAppEvent<Data>(name: AppEvent, listener: (data: Data) => void): void {
  const newest = useNewest(listener);
  useEffect(() => {
    const handle = eventBus.addListener(name, (data) => newest.current(data));
    return () => eventBus.removeListener(handle);
  }, [name]);
}
