jest.mock('@react-native-async-storage/async-storage', () => require('./mocks/asyncStorage'));
jest.mock('expo-secure-store', () => require('./mocks/secureStore'));
// The real `hubFetch` and `volumeKeys` need native modules, which only exist in a built app.
jest.mock('@/platform/network/hubFetch', () => require('./mocks/hubFetch'));
jest.mock('@/platform/input/volumeKeys', () => require('./mocks/volumeKeys'));

// Fails the test if a selector returns a new result on each call, because its screen would render at every change of
// the store.
const { warn } = console;
console.warn = (...parts: unknown[]) => {
  if (String(parts[0]).includes('returned a different result')) throw new Error(String(parts[0]));
  warn(...parts);
};
