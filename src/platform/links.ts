import { Linking } from 'react-native';

/** Opens a web page or a place in this app. Rejects when nothing on the machine takes the address. */
export const openLink = async (url: string): Promise<void> => void (await Linking.openURL(url));
