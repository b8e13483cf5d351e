/*
 * Maps the path of each generated file to a function that returns its SVG text. `pictures`
 * combines single pictures, the connection states, one set per theme and the numbered landscapes.
 * Nothing is drawn while the map is built, so a caller can pick paths and draw only those. The
 * functions in the map need no arguments, because those that depend on a theme are wrapped with
 * its colours.
 */
import { dark, light } from './drawings/colours.mjs';
import { colourWheel } from './drawings/colourWheel.mjs';
import { connections } from './drawings/connection.mjs';
import * as emblems from './drawings/emblems.mjs';
import { landscape, signIn } from './drawings/landscapes.mjs';
import { anyRoom, bedroom } from './drawings/rooms.mjs';
import * as setup from './drawings/setup.mjs';

const inBothThemes = {
  'backgroundImageLogin/backgroundImageLogin.png': signIn,
  'backgroundTabbar/backgroundTabbar.png': emblems.tabBar,
  'logo/logo.png': emblems.logo,
  'blurBackground/blurBackground.png': emblems.softLights([
    [120, 90, 260],
    [480, 300, 280],
  ]),
  'blurBackground/blurBackground1.png': emblems.softLights([[300, 60, 300]]),
  'blurBackground/blurBackground2.png': emblems.softLights([[80, 340, 300]]),
  'imgDefaultPlayMusic/defaultImgMusic.png': emblems.music,
  'listhome/listhome_bedroom.png': bedroom,
  'defaultImageRoom/defaultImageRoom.png': anyRoom,
  'security/ic_security_danger.png': emblems.danger,
  'security/ic_security_all_safe.png': emblems.allSafe,
  'setup1.png': setup.chooseHubNetwork,
  'setup2.png': setup.hubConnected,
  'imageTopSongs/vnTopSongs.png': emblems.cover(['#E8795A', '#B03A5B']),
  'imageTopSongs/usukSongs.png': emblems.cover(['#5B8DEF', '#3B3F9E']),
  'imageTopSongs/koreaSongs.png': emblems.cover(['#C77DD6', '#5E3B9E']),
  'imageTopSongs/usbImage.png': emblems.cover(['#6FB7C9', '#35688A'], 'usb'),
};

/**
 * The position decides both the file name and the seed of the hills. The first entry becomes
 * `background_image_1.jpg` with seed 1, and the eleventh becomes `background_image_11.png`.
 * Inserting an entry in between therefore renames and reshapes all later ones. `sunAt` is a part
 * of the width and height: [0.3, 0.2] puts the sun at (324, 384) of 1080 by 1920. `far` and `near`
 * must have the form #RRGGBB, because the code that mixes them reads two digits per channel.
 */
const backgrounds = [
  { sky: ['#1B3A6B', '#E9A98A'], far: '#B57F8C', near: '#1C2647', sun: '#FFE3B0' },
  { sky: ['#3D7FC0', '#CFE6F5'], far: '#8FB9D6', near: '#1F4A6E', sun: '#FFF6DC', sunAt: [0.3, 0.2] },
  { sky: ['#0B1224', '#2C3F66'], far: '#2B3D60', near: '#070B16', sun: '#E9EEF8', stars: true, trees: true },
  { sky: ['#5C8F8A', '#E6EBD2'], far: '#8DB3A0', near: '#1D3B3A', sun: '#FFF3CB', trees: true },
  { sky: ['#4A2C5E', '#EE9B7D'], far: '#A8607A', near: '#251833', sun: '#FFD9A0', sunAt: [0.5, 0.44] },
  { sky: ['#C58B5B', '#F4DDB8'], far: '#D6A877', near: '#5B3A2C', sun: '#FFF7E0', sunAt: [0.75, 0.2] },
  { sky: ['#242629', '#6C7076'], far: '#5A5E64', near: '#0E0F11', sun: '#D5D8DC', trees: true },
  {
    sky: ['#0E2B3D', '#3E8C93'],
    far: '#2F6E78',
    near: '#06181F',
    sun: '#E5FFF6',
    stars: true,
    sunAt: [0.25, 0.22],
  },
  { sky: ['#7D8FC9', '#F3CBD3'], far: '#B9A3C7', near: '#3A3F6E', sun: '#FFFFFF', sunAt: [0.6, 0.36] },
  {
    sky: ['#2F5233', '#C9D68C'],
    far: '#84A363',
    near: '#14261A',
    sun: '#FFFBD0',
    trees: true,
    sunAt: [0.4, 0.26],
  },
  {
    sky: ['#101010', '#3A3A3C'],
    far: '#2E2F31',
    near: '#050505',
    sun: '#8F9297',
    stars: true,
    sunAt: [0.72, 0.18],
  },
];

/**
 * Makes one entry per theme and picture, in a folder with the theme's name. Functions that ignore
 * the colours, such as the song covers, give the same picture in both folders.
 */
const perTheme = [light, dark].flatMap((colours) =>
  Object.entries(inBothThemes).map(([path, draw]) => [`${colours.name}/${path}`, () => draw(colours)]),
);

/** Drawing functions by the path of the file that each one generates. */
export const pictures = {
  'icon.png': emblems.appIcon,
  'notification.png': emblems.notification,
  'splash/splash.png': emblems.splash,
  'tesso/choose_network.png': setup.chooseSpeakerNetwork,
  'tesso/waiting_for_connected.png': setup.speakerConnected,
  'spotify_logo.png': emblems.streaming,
  'color-wheel.jpg': colourWheel,
  ...connections,
  ...Object.fromEntries(perTheme),
  ...Object.fromEntries(
    backgrounds.map((options, i) => [
      `background/background_image_${i + 1}.${i < 10 ? 'jpg' : 'png'}`,
      landscape({ seed: i + 1, ...options }),
    ]),
  ),
};
