const env = (value: string | undefined, fallback = ''): string => value || fallback;

/**
 * The build's settings, read from environment variables. The bundler replaces only the literal text
 * `process.env.EXPO_PUBLIC_…`, so each variable has to be written out in full. `.env.example` describes them.
 */
export const settings = {
  brand: env(process.env.EXPO_PUBLIC_BRAND, 'tavin'),
  servers: {
    develop: {
      URL_SEVER_API: env(process.env.EXPO_PUBLIC_DEVELOP_API_URL),
      URL_SEVER_SOCKET: env(process.env.EXPO_PUBLIC_DEVELOP_SOCKET_URL),
      PORT_SEVER_SOCKET: env(process.env.EXPO_PUBLIC_DEVELOP_SOCKET_PORT, '3333'),
      API_KEY_IOS: env(process.env.EXPO_PUBLIC_DEVELOP_API_KEY_IOS),
      API_KEY_WEB: env(process.env.EXPO_PUBLIC_DEVELOP_API_KEY_WEB),
      API_KEY_ANDROID: env(process.env.EXPO_PUBLIC_DEVELOP_API_KEY_ANDROID),
    },
    staging: {
      URL_SEVER_API: env(process.env.EXPO_PUBLIC_STAGING_API_URL),
      URL_SEVER_SOCKET: env(process.env.EXPO_PUBLIC_STAGING_SOCKET_URL),
      PORT_SEVER_SOCKET: env(process.env.EXPO_PUBLIC_STAGING_SOCKET_PORT, '3332'),
      API_KEY_IOS: env(process.env.EXPO_PUBLIC_STAGING_API_KEY_IOS),
      API_KEY_WEB: env(process.env.EXPO_PUBLIC_STAGING_API_KEY_WEB),
      API_KEY_ANDROID: env(process.env.EXPO_PUBLIC_STAGING_API_KEY_ANDROID),
    },
    product: {
      URL_SEVER_API: env(process.env.EXPO_PUBLIC_PRODUCT_API_URL),
      URL_SEVER_SOCKET: env(process.env.EXPO_PUBLIC_PRODUCT_SOCKET_URL),
      PORT_SEVER_SOCKET: env(process.env.EXPO_PUBLIC_PRODUCT_SOCKET_PORT, '3333'),
      API_KEY_IOS: env(process.env.EXPO_PUBLIC_PRODUCT_API_KEY_IOS),
      API_KEY_WEB: env(process.env.EXPO_PUBLIC_PRODUCT_API_KEY_WEB),
      API_KEY_ANDROID: env(process.env.EXPO_PUBLIC_PRODUCT_API_KEY_ANDROID),
    },
  },
  /** Host that stores uploaded pictures. With test servers, Vesk builds use `mediaTestUrl` instead. */
  mediaUrl: env(process.env.EXPO_PUBLIC_MEDIA_URL),
  mediaTestUrl: env(process.env.EXPO_PUBLIC_MEDIA_TEST_URL),
  mediaApiKey: env(process.env.EXPO_PUBLIC_MEDIA_API_KEY),
  weatherUrl: env(process.env.EXPO_PUBLIC_WEATHER_URL),
  /** Host of the weather service's icons. It often differs from the host of its API. */
  weatherPicturesUrl: env(process.env.EXPO_PUBLIC_WEATHER_PICTURES_URL),
  weatherApiKey: env(process.env.EXPO_PUBLIC_WEATHER_API_KEY),
  emailCheckUrl: env(process.env.EXPO_PUBLIC_EMAIL_CHECK_URL),
  emailCheckKey: env(process.env.EXPO_PUBLIC_EMAIL_CHECK_KEY),
  mapsUrl: env(process.env.EXPO_PUBLIC_MAPS_URL),
  /** URL template of the map tiles, with {z}, {x} and {y}. Only browsers need it, because phones have a native map. */
  mapTilesUrl: env(process.env.EXPO_PUBLIC_MAP_TILES_URL),
  /** Attribution for the map tiles, as their owner requires it. */
  mapTilesCredit: env(process.env.EXPO_PUBLIC_MAP_TILES_CREDIT),
  mapsKey: env(process.env.EXPO_PUBLIC_MAPS_KEY),
  /** Website with the terms of service and the privacy policy. */
  siteUrl: env(process.env.EXPO_PUBLIC_SITE_URL),
  engineerKey: env(process.env.EXPO_PUBLIC_ENGINEER_KEY),
  /** The `devid` of an IR blaster that developers try remotes with. */
  testBlaster: env(process.env.EXPO_PUBLIC_TEST_BLASTER),
  hubSetup: {
    username: env(process.env.EXPO_PUBLIC_HUB_SETUP_USERNAME),
    password: env(process.env.EXPO_PUBLIC_HUB_SETUP_PASSWORD),
  },
  /** The password of the MQTT broker inside every first-generation hub. */
  hubBrokerPassword: env(process.env.EXPO_PUBLIC_HUB_BROKER_PASSWORD),
  speakerSetup: {
    username: env(process.env.EXPO_PUBLIC_SPEAKER_SETUP_USERNAME),
    password: env(process.env.EXPO_PUBLIC_SPEAKER_SETUP_PASSWORD),
  },
  logUrl: env(process.env.EXPO_PUBLIC_LOG_URL),
  logLocalUrl: env(process.env.EXPO_PUBLIC_LOG_LOCAL_URL, 'http://localhost:3000'),
  remoteConfigUrl: env(process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL),
  /** The app's id at the push service, one for each brand. */
  pushAppId: env(process.env.EXPO_PUBLIC_PUSH_APP_ID),
  pushUrl: env(process.env.EXPO_PUBLIC_PUSH_URL),
  appGroupId: env(process.env.EXPO_PUBLIC_APP_GROUP_ID),
};
