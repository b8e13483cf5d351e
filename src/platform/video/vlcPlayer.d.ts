/** Types for importing the player view alone. The package's own controls would add two icon fonts to the app. */
declare module 'react-native-vlc-media-player/VLCPlayer' {
  export { VLCPlayer as default } from 'react-native-vlc-media-player';
}
