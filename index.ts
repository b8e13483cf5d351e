// Bundling drops the branch that isn't taken.
if (process.env.EXPO_PUBLIC_GALLERY) require('./src/ui/gallery/galleryEntry');
else require('./src/app/appEntry');
