/** The library has no types of its own. */
declare module 'react-native-zeroconf' {
  export interface Service {
    host: string;
    txt?: Record<string, string>;
  }

  export default class Zeroconf {
    scan(type: string, protocol: string, domain: string): void;
    stop(): void;
    on(event: 'start' | 'stop', listener: () => void): this;
    on(event: 'error', listener: (error: Error) => void): this;
    on(event: 'resolved', listener: (service: Service) => void): this;
    off: this['on'];
  }
}
