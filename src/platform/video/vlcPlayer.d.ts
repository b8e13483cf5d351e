/** Types of the player view's module. Importing the whole package would add two icon fonts to the app. */
declare module 'react-native-vlc-media-player/VLCPlayer' {
  export { VLCPlayer as default } from 'react-native-vlc-media-player';
}
