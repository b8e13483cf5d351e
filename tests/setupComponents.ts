jest.mock('@react-native-async-storage/async-storage', () => require('./mocks/asyncStorage'));
jest.mock('expo-secure-store', () => require('./mocks/secureStore'));
// Native modules, which only a built app has.
jest.mock('@/platform/network/hubFetch', () => require('./mocks/hubFetch'));
jest.mock('@/platform/input/volumeKeys', () => require('./mocks/volumeKeys'));

// A selector that makes a new list each time has its screen drawn at every change of the store.
const { warn } = console;
console.warn = (...parts: unknown[]) => {
  if (String(parts[0]).includes('returned a different result')) throw new Error(String(parts[0]));
  warn(...parts);
};
