import type { Manager } from './manager.types';

/**
 * In demo mode a simulator answers every request and acts as the home's hub. Demo mode ends when the user signs out or
 * starts the app again, but not when the app reloads itself.
 */
export const demoMode = (manager: Manager) => ({
  isBotMode: (): boolean => manager._isBotSever,

  setDemoMode(on: boolean): void {
    manager._isBotSever = on;
    manager.disconnectSoket();
    manager.disconnectSoketLocal();
    if (on) return;
    // Resets the flags that `connectToDemoServer` has set, because the calls above only close connections.
    manager._isConnectedSocketSever = false;
    manager.markHubDown();
  },

  /** Connects to the simulator. Marks the cloud and the hub as connected in the manager, but not in the store. */
  connectToDemoServer(): void {
    const server = manager._currentBot;
    server.on('errorSys', (message) => manager.onErrorSys(message));
    server.on('system', (message) => manager.onSystem(message));
    server.on('config', (message) => manager.onConfig(message));
    server.on('status', (message) => manager.onStatus(message));
    manager._isConnectedSocketSever = true;
    manager._isConnectedSocketLocal = true;
    manager.catchUp();
  },
});
