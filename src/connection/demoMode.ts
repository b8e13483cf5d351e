import type { Manager } from './manager.types';

/** In demo mode a simulator answers every request and plays the home's hub. The user's next start of the app ends it. */
export const demoMode = (manager: Manager) => ({
  isBotMode: (): boolean => manager._isBotSever,

  setDemoMode(on: boolean): void {
    manager._isBotSever = on;
    manager.disconnectSoket();
    manager.disconnectSoketLocal();
    if (on) return;
    // The simulator's links counted as up without the store's knowledge.
    manager._isConnectedSocketSever = false;
    manager.markHubDown();
  },

  /** Opens the simulator's "link": both sides count as up, and no change is reported. */
  followDemoServer(): void {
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
