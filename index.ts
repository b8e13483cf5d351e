// The bundler removes the branches that aren't taken.
if (process.env.EXPO_PUBLIC_GALLERY === 'cards') require('./src/cards/gallery/cardsEntry');
else if (process.env.EXPO_PUBLIC_GALLERY === 'metering')
  require('./src/screens/metering/gallery/meteringEntry');
else if (process.env.EXPO_PUBLIC_GALLERY) require('./src/ui/gallery/galleryEntry');
else require('./src/start/appEntry');
