import AsyncStorage from '@react-native-async-storage/async-storage';

// Settings that a test has stored would be restored in the next one.
beforeEach(() => AsyncStorage.clear());
