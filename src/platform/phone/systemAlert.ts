import { Alert } from 'react-native';
import type { SystemAlert } from './systemAlert.types';

export const showSystemAlert: SystemAlert = (title, message, buttons) => Alert.alert(title, message, buttons);
