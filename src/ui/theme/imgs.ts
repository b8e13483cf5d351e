import type { ImageSourcePropType } from 'react-native';
import { isLightTheme } from './isLightTheme';
import { once } from './once';

const shared = () => ({
  colorWheel: require('../../../assets/imgs/color-wheel.jpg'),
  splash: require('../../../assets/imgs/splash/splash.png'),
  tessoChooseNetwork: require('../../../assets/imgs/tesso/choose_network.png'),
  tessoWaitingForConnected: require('../../../assets/imgs/tesso/waiting_for_connected.png'),
  spotifyLogo: require('../../../assets/imgs/spotify_logo.png'),
});

const lightThemeImages = once(() => ({
  ...shared(),
  backgroundImageLogin: require('../../../assets/imgs/lightTheme/backgroundImageLogin/backgroundImageLogin.png'),
  backgroundTabbar: require('../../../assets/imgs/lightTheme/backgroundTabbar/backgroundTabbar.png'),
  logo: require('../../../assets/imgs/lightTheme/logo/logo.png'),
  blurImage: require('../../../assets/imgs/lightTheme/blurBackground/blurBackground.png'),
  imgDefaultPlayMusic: require('../../../assets/imgs/lightTheme/imgDefaultPlayMusic/defaultImgMusic.png'),
  listhome_bedroom: require('../../../assets/imgs/lightTheme/listhome/listhome_bedroom.png'),
  defaultImageRoom: require('../../../assets/imgs/lightTheme/defaultImageRoom/defaultImageRoom.png'),
  blurBackground1: require('../../../assets/imgs/lightTheme/blurBackground/blurBackground1.png'),
  blurBackground2: require('../../../assets/imgs/lightTheme/blurBackground/blurBackground2.png'),
  securityDanger: require('../../../assets/imgs/lightTheme/security/ic_security_danger.png'),
  securityAllSafe: require('../../../assets/imgs/lightTheme/security/ic_security_all_safe.png'),
  tutsSetup1: require('../../../assets/imgs/lightTheme/setup1.png'),
  tutsSetup2: require('../../../assets/imgs/lightTheme/setup2.png'),
  vnTopSongs: require('../../../assets/imgs/lightTheme/imageTopSongs/vnTopSongs.png'),
  usukSongs: require('../../../assets/imgs/lightTheme/imageTopSongs/usukSongs.png'),
  koreaSongs: require('../../../assets/imgs/lightTheme/imageTopSongs/koreaSongs.png'),
  usbImage: require('../../../assets/imgs/lightTheme/imageTopSongs/usbImage.png'),
}));

type ThemeImages = Readonly<Record<keyof ReturnType<typeof lightThemeImages>, ImageSourcePropType>>;

const darkThemeImages = once(
  (): ThemeImages => ({
    ...shared(),
    backgroundImageLogin: require('../../../assets/imgs/darkTheme/backgroundImageLogin/backgroundImageLogin.png'),
    backgroundTabbar: require('../../../assets/imgs/darkTheme/backgroundTabbar/backgroundTabbar.png'),
    logo: require('../../../assets/imgs/darkTheme/logo/logo.png'),
    blurImage: require('../../../assets/imgs/darkTheme/blurBackground/blurBackground.png'),
    imgDefaultPlayMusic: require('../../../assets/imgs/darkTheme/imgDefaultPlayMusic/defaultImgMusic.png'),
    listhome_bedroom: require('../../../assets/imgs/darkTheme/listhome/listhome_bedroom.png'),
    defaultImageRoom: require('../../../assets/imgs/darkTheme/defaultImageRoom/defaultImageRoom.png'),
    blurBackground1: require('../../../assets/imgs/darkTheme/blurBackground/blurBackground1.png'),
    blurBackground2: require('../../../assets/imgs/darkTheme/blurBackground/blurBackground2.png'),
    securityDanger: require('../../../assets/imgs/darkTheme/security/ic_security_danger.png'),
    securityAllSafe: require('../../../assets/imgs/darkTheme/security/ic_security_all_safe.png'),
    tutsSetup1: require('../../../assets/imgs/darkTheme/setup1.png'),
    tutsSetup2: require('../../../assets/imgs/darkTheme/setup2.png'),
    vnTopSongs: require('../../../assets/imgs/darkTheme/imageTopSongs/vnTopSongs.png'),
    usukSongs: require('../../../assets/imgs/darkTheme/imageTopSongs/usukSongs.png'),
    koreaSongs: require('../../../assets/imgs/darkTheme/imageTopSongs/koreaSongs.png'),
    usbImage: require('../../../assets/imgs/darkTheme/imageTopSongs/usbImage.png'),
  }),
);

/** The pictures of the current theme. */
export const imgs = (): ThemeImages => (isLightTheme() ? lightThemeImages() : darkThemeImages());
