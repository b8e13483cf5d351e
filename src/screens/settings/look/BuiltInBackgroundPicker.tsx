import { useDeferredValue, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { CachedImage } from '@/platform/views/CachedImage';
import { BACKGROUND_PICTURES } from '@/store/packagedPictures';
import { settingStrings } from '@/strings';
import { ButtonLabelBorder, EditorScreen, Icon, tabBarPadding } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import { paneWidth } from '@/ui/screenSize';
import { common, getPictureSource } from '@/ui/theme';

interface BuiltInBackgroundPickerProps {
  /** The current background: one of the built-in pictures, or a picture of the user's own. */
  imageBackground?: string | number;
  onDone: (picture: string | number) => void;
}

const GAP = 8;
const width = (paneWidth - 40) / 2;
/** Size and shape of a background's preview, with the proportions of a phone's screen. */
export const backgroundTile = { width, height: (width * 16) / 9, borderRadius: 10 };

export function BuiltInBackgroundPicker({ imageBackground, onDone }: BuiltInBackgroundPickerProps) {
  const [chosen, setChosen] = useState(imageBackground);
  // The pictures are large, so they are rendered after the screen itself.
  const isReady = useDeferredValue(true, false);
  const done = () => {
    navigation.back();
    if (chosen !== undefined) onDone(chosen);
  };
  return (
    <EditorScreen
      title={settingStrings.selectImage}
      tabLabel={settingStrings.listImage}
      isUnsaved={chosen !== imageBackground}
      isList
      renderRight={
        chosen === imageBackground
          ? undefined
          : () => <ButtonLabelBorder title={settingStrings.done} onPress={done} />
      }
    >
      <FlatList
        data={isReady ? BACKGROUND_PICTURES : []}
        extraData={chosen}
        keyExtractor={String}
        numColumns={2}
        initialNumToRender={4}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <PictureTile
            label={`${settingStrings.selectImage} ${index + 1}`}
            picture={item}
            isChosen={item === chosen}
            onPress={() => setChosen(item)}
          />
        )}
      />
    </EditorScreen>
  );
}

interface PictureTileProps {
  label: string;
  picture: number;
  isChosen: boolean;
  onPress: () => void;
}

const PictureTile = ({ label, picture, isChosen, onPress }: PictureTileProps) => (
  <PressArea
    role="radio"
    aria-checked={isChosen}
    accessibilityLabel={label}
    onPress={onPress}
    style={styles.tile}
  >
    <CachedImage source={getPictureSource(picture)} style={styles.picture} />
    <View style={[styles.checkmark, isChosen && styles.chosen]}>
      {isChosen && <Icon name="check" size={24} color={palette.DEVICE_BACKGROUND_COLOR_ACTIVE} />}
    </View>
  </PressArea>
);

const palette = common();

const styles = StyleSheet.create({
  list: { gap: GAP, padding: 16, paddingBottom: tabBarPadding },
  row: { gap: GAP },
  tile: { ...backgroundTile, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  checkmark: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 14,
    borderColor: palette.DEVICE_ICON_COLOR_INACTIVE,
  },
  chosen: { borderWidth: 0, backgroundColor: palette.DEVICE_ICON_COLOR_ACTIVE },
});
