/** Types of the player view's module. Importing the whole package would also load its controls and an icon library. */
declare module 'react-native-vlc-media-player/VLCPlayer' {
  export { VLCPlayer as default } from 'react-native-vlc-media-player';
}
