import { useEffect } from 'react';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { type AppEvent, eventBus } from '@/store/appEvents';

/** Listens to an app event while the component is mounted. */
export function useAppEvent<Data>(name: AppEvent, listener: (data: Data) => void): void {
  const latestListener = useLatestRef(listener);
  useEffect(() => {
    const handle = eventBus.addListener(name, (data) => latestListener.current(data));
    return () => eventBus.removeListener(handle);
  }, [name]);
}
