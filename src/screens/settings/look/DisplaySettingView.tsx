import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { setTypeDisplay } from '@/store/actions/configActions';
import { DISPLAY_SETTING, DISPLAY_TYPE_DEFAULT, type DisplaySizeKey } from '@/store/displaySizes';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { settingStrings } from '@/strings';
import { ButtonLabelBorder, EditorScreen } from '@/ui';
import { useSwipeBackLock } from '@/ui/bars/useSwipeBackLock';
import { common } from '@/ui/theme';
import { DisplaySizeCard } from './DisplaySizeCard';
import { PreviewDeviceTile } from './PreviewDeviceTile';

const getDisplaySize = (level: DisplaySizeKey) =>
  DISPLAY_SETTING.find(({ key }) => key === level) ?? DISPLAY_TYPE_DEFAULT;

/** Screen for the size of texts and icons. Applying another size restarts the app. */
export function DisplaySettingView() {
  const dispatch = useAppDispatch();
  const applied = useAppSelector(({ config }) => config.displayType);
  const [chosen, setChosen] = useState(applied);
  const hasChanged =
    chosen.fontSizeType !== applied.fontSizeType || chosen.iconSizeType !== applied.iconSizeType;

  // A drag of a slider that begins at the screen's edge would close the screen.
  useSwipeBackLock(true);

  const apply = () => {
    const { fontSizeType, iconSizeType } = chosen;
    const display = { fontSizeType, iconSizeType };
    // Also stored under its own key, because the app reads the sizes at startup, before it renders anything.
    void keyValueStore.set('type_display', JSON.stringify(display));
    dispatch(setTypeDisplay(display));
  };

  const fontSize = getDisplaySize(chosen.fontSizeType).fontSizeBase;
  const renderLine = (text: string, factor: number) => (
    <Text numberOfLines={1} style={[styles.line, { fontSize: fontSize * factor }]}>
      {text}
    </Text>
  );
  return (
    <EditorScreen
      title={settingStrings.display}
      tabLabel={settingStrings.settingDisplay}
      isUnsaved={hasChanged}
      renderRight={
        hasChanged ? () => <ButtonLabelBorder title={settingStrings.apply} onPress={apply} /> : undefined
      }
    >
      <DisplaySizeCard
        title={settingStrings.fontSizeSetting}
        level={chosen.fontSizeType}
        onChange={(fontSizeType) => setChosen((before) => ({ ...before, fontSizeType }))}
      >
        <View style={styles.lines}>
          {renderLine(settingStrings.titlePreview, 1.25)}
          {renderLine(settingStrings.contentPreview, 1)}
          {renderLine(settingStrings.content2Preview, 0.85)}
        </View>
      </DisplaySizeCard>
      <DisplaySizeCard
        title={settingStrings.settingIconSize}
        level={chosen.iconSizeType}
        onChange={(iconSizeType) => setChosen((before) => ({ ...before, iconSizeType }))}
      >
        <PreviewDeviceTile
          iconSize={getDisplaySize(chosen.iconSizeType).iconDeviceSizeBase}
          textSize={getDisplaySize(applied.fontSizeType).fontSizeBase * 0.875}
        />
      </DisplaySizeCard>
    </EditorScreen>
  );
}

const styles = StyleSheet.create({
  lines: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-evenly', alignItems: 'center' },
  line: { color: common().COLOR_TEXT_NORMAL },
});
