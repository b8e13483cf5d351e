jest.mock('@react-native-async-storage/async-storage', () => require('./mocks/asyncStorage'));
jest.mock('expo-secure-store', () => require('./mocks/secureStore'));
