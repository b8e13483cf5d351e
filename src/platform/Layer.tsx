import { Modal } from 'react-native';
import type { LayerProps } from './Layer.types';

/** A transparent layer over the whole app and the layers that opened before it. */
export const Layer = (props: LayerProps) => <Modal transparent statusBarTranslucent {...props} />;
