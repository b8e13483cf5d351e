export const APP_EVENT = {
  onBackupData: 'onBackupData',
  onRestoreData: 'onRestoreData',
  onForceOTA: 'onForceOTA',
  onSettingTessoDone: 'onSettingTessoDone',
  onDeleteTessoDone: 'onDeleteTessoDone',
  onTessoChangeBluetooth: 'onTessoChangeBluetooth',
  onTessoChangeVolume: 'onTessoChangeVolume',
  onTessoChangeVoice: 'onTessoChangeVoice',
  onTessoChangeSilent: 'onTessoChangeSilent',
  onTessoChangeStatus: 'onTessoChangeStatus',
  onReplace: 'onReplace',
} as const;

export type AppEvent = keyof typeof APP_EVENT;

interface AppEventHandle {
  name: AppEvent;
  // biome-ignore lint/suspicious/noExplicitAny: each event carries data of its own shape
  listener: (data: any) => void;
}

let handles: AppEventHandle[] = [];

/** Events for dialogs and screens that are open. Events aren't stored for listeners that are added later. */
export const eventBus = {
  /** Calls the event's listeners synchronously, in the order in which they were added. */
  emit(name: AppEvent, data?: unknown): void {
    for (const handle of handles) if (handle.name === name) handle.listener(data);
  },

  addListener(name: AppEvent, listener: AppEventHandle['listener']): AppEventHandle {
    const handle = { name, listener };
    handles = [...handles, handle];
    return handle;
  },

  removeListener(handle: AppEventHandle): void {
    handles = handles.filter((other) => other !== handle);
  },
};
