import { StyleSheet, View } from 'react-native';
import { explainDeniedPermission } from '@/handles/explainDeniedPermission';
import { confirm } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import { permissions } from '@/platform/phone/permissions';
import { QrCamera } from '@/platform/phone/QrCamera';
import { commonStrings, hcStrings } from '@/strings';
import { ButtonOverlay } from '../buttons';
import { windowSize } from '../screenSize';

/**
 * Shows the camera in the whole window until it reads a QR code, and then calls `onRead` with its text. If the app
 * lacks the permission for the camera, it asks for that first.
 */
export async function scanQrCode(onRead: (text: string) => void): Promise<void> {
  const state = await permissions.check('camera');
  if (state === 'authorized') {
    showScanner(onRead);
    return;
  }
  const ask = async () => {
    if ((await permissions.request('camera')) === 'authorized') showScanner(onRead);
    // Explains the refusal instead of asking again, because in a browser without a camera each request fails.
    else explainDeniedPermission(commonStrings.permissionsCamera);
  };
  if (state !== 'undetermined') return ask();
  confirm({
    message: commonStrings.permissionsCamera,
    cancelText: commonStrings.noWay,
    confirmText: commonStrings.ok,
    onConfirm: ask,
  });
}

const showScanner = (onRead: (text: string) => void) =>
  overlays.TessoAlert?.alert({
    title: hcStrings.scanQrCode,
    width: windowSize.width,
    notScale: true,
    renderContent: () => (
      <Scanner
        onRead={(text) => {
          overlays.TessoAlert?.close();
          onRead(text);
        }}
      />
    ),
  });

const Scanner = ({ onRead }: { onRead: (text: string) => void }) => (
  <View style={styles.window}>
    <QrCamera onRead={onRead} />
    <View style={styles.frame} />
    <ButtonOverlay
      width={160}
      title={commonStrings.cancel}
      onPress={() => overlays.TessoAlert?.close()}
      style={styles.cancel}
    />
  </View>
);

const FRAME = { height: 300, offset: 30 };
/**
 * Extra height above and below the window. It hides the dialog's rounded corners, and the gap if the dialog isn't quite
 * centred.
 */
const EXTRA_HEIGHT = 50;

const styles = StyleSheet.create({
  window: {
    width: windowSize.width,
    height: windowSize.height + 2 * EXTRA_HEIGHT,
    alignItems: 'center',
    backgroundColor: 'black',
  },
  frame: {
    position: 'absolute',
    top: EXTRA_HEIGHT + (windowSize.height - FRAME.height) / 2 - FRAME.offset,
    width: FRAME.height,
    height: FRAME.height,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 16,
    pointerEvents: 'none',
  },
  cancel: { position: 'absolute', bottom: EXTRA_HEIGHT + 24 },
});
