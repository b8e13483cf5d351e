/** The view alone: the package's own controls would bring two icon fonts along. */
declare module 'react-native-vlc-media-player/VLCPlayer' {
  export { VLCPlayer as default } from 'react-native-vlc-media-player';
}
