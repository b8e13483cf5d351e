import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showBanner } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { savedPictures } from '@/platform/storage/savedPictures';
import { setImageBackground } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { settingStrings } from '@/strings';
import { Body, ButtonLabelBorder, CustomNavBar, FormRow, KeyBoardScroll, Row, SingleTabView } from '@/ui';
import { RowGroup, tabBarPadding } from '@/ui/bodies/EditorScreen';
import { useUnsavedWarning } from '@/ui/editing/unsavedChanges';
import { choosePicture } from '@/ui/pictures/choosePicture';
import { windowSize } from '@/ui/screenSize';
import { ValueSlider } from '@/ui/sliders/ValueSlider';
import { common } from '@/ui/theme';

const DEFAULT_BRIGHTNESS = 60;
/** Twice the window's size, so that the picture is sharp on every phone. */
const PICTURE_SIZE = { width: 2 * windowSize.width, height: 2 * windowSize.height };

interface Background {
  picture?: string | number;
  /** Whether the picture was just picked. Its file is then in a folder that the system may clear. */
  isPicked?: boolean;
  brightness: number;
}

/** Screen for choosing the picture behind all screens. It previews the picture in its own background. */
export function CustomThemeView() {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(({ config }) => config.customTheme);
  const storedBrightness = stored.brightness ?? DEFAULT_BRIGHTNESS;
  const [background, setBackground] = useState<Background>({
    picture: stored.imageBackground,
    brightness: storedBrightness,
  });
  const [hasChanged, setHasChanged] = useState(false);
  const { picture, isPicked, brightness } = background;
  useUnsavedWarning(hasChanged && (picture !== stored.imageBackground || brightness !== storedBrightness));

  const change = (fields: Partial<Background>) => setBackground((before) => ({ ...before, ...fields }));
  const show = (chosen: string | number, isNew: boolean) => {
    change({ picture: chosen, isPicked: isNew });
    setHasChanged(true);
  };
  const pick = async (from: 'camera' | 'album') => {
    const picked = await choosePicture(from, PICTURE_SIZE);
    if (picked) show(picked.path, true);
  };
  const apply = async () => {
    setHasChanged(false);
    try {
      const imageBackground = isPicked ? await savedPictures.save(String(picture)) : picture;
      dispatch(setImageBackground({ imageBackground, brightness }));
      change({ picture: imageBackground, isPicked: false });
      savedPictures.deleteOthers(imageBackground);
      showBanner(settingStrings.changeBackgroundImageSuccess);
    } catch {
      // The phone's storage is full. The picture stays selected, so that the user can retry.
      showBanner(settingStrings.changeBackgroundImageFailed, { type: 'error' });
      setHasChanged(true);
    }
  };
  const remove = () => {
    dispatch(setImageBackground({ imageBackground: undefined, brightness: DEFAULT_BRIGHTNESS }));
    savedPictures.deleteOthers();
    change({ picture: undefined, isPicked: false });
    setHasChanged(false);
  };

  return (
    <Body imageBackground={picture} brightness={100 - brightness}>
      <CustomNavBar
        title={settingStrings.customTheme}
        renderRight={
          hasChanged ? () => <ButtonLabelBorder title={settingStrings.apply} onPress={apply} /> : undefined
        }
      />
      <SingleTabView tabLabel={settingStrings.changeBackgroundImage}>
        <KeyBoardScroll contentContainerStyle={styles.page}>
          <RowGroup>
            <FormRow leftTitle={settingStrings.takePhoto} onPress={() => pick('camera')} />
            <FormRow leftTitle={settingStrings.selectFromAlbum} onPress={() => pick('album')} />
            <FormRow
              leftTitle={settingStrings.selectFromProject}
              onPress={() =>
                navigation.open('selectImageFromProject', {
                  imageBackground: picture,
                  onDone: (chosen) => show(chosen, false),
                })
              }
            />
          </RowGroup>
          {!!picture && (
            <>
              <View>
                <Row
                  leftIconName="ic-zw-dimmer"
                  leftTitle={settingStrings.brightness}
                  rightTitle={`${brightness}%`}
                  firstBorder
                />
                <View style={styles.slider}>
                  <ValueSlider
                    label={settingStrings.brightness}
                    value={brightness}
                    valueText={`${brightness}%`}
                    lowerColor={palette.SLIDER_LOWER_TRACK_COLOR}
                    upperColor={palette.SLIDER_UPPER_TRACK_COLOR}
                    onValueChange={(value) => change({ brightness: Math.floor(value) })}
                    onSlidingComplete={() => setHasChanged(true)}
                  />
                </View>
              </View>
              <RowGroup>
                <FormRow leftTitle={settingStrings.removeBackgroundImage} onPress={remove} />
              </RowGroup>
            </>
          )}
        </KeyBoardScroll>
      </SingleTabView>
    </Body>
  );
}

const palette = common();

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, padding: 16, paddingBottom: tabBarPadding },
  slider: {
    paddingHorizontal: 16,
    paddingBottom: 8,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
});
