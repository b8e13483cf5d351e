jest.mock('@react-native-async-storage/async-storage', () => require('./mocks/asyncStorage'));
jest.mock('expo-secure-store', () => require('./mocks/secureStore'));
// Native modules, which only a built app has.
jest.mock('@/platform/network/hubFetch', () => require('./mocks/hubFetch'));
jest.mock('@/platform/input/volumeKeys', () => require('./mocks/volumeKeys'));
