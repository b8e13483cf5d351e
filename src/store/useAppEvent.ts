import { useEffect } from 'react';
import { useNewest } from '@/platform/views/useNewest';
import { type AppEvent, eventBus } from '@/store/appEvents';

/** Hears an event as long as the component is there. */
export function useAppEvent<Data>(name: AppEvent, listener: (data: Data) => void): void {
  const newest = useNewest(listener);
  useEffect(() => {
    const handle = eventBus.addListener(name, (data) => newest.current(data));
    return () => eventBus.removeListener(handle);
  }, [name]);
}
