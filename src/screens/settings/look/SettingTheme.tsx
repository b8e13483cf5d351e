import { navigation } from '@/handles/navigation';
import { setTheme } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { settingStrings } from '@/strings';
import { ChoiceRow, EditorScreen, FormRow, RowGroup } from '@/ui';
import { themeDefine } from '@/ui/theme';
import { ThemePreview } from './ThemePreview';

/** Screen for choosing the theme. Another theme restarts the app. */
export function SettingTheme() {
  const dispatch = useAppDispatch();
  const current = useAppSelector(({ config }) => config.theme);
  const renderRow = (theme: string, title: string) => (
    <ChoiceRow
      height={80}
      leftTitle={title}
      renderRight={() => <ThemePreview isLight={theme === themeDefine.LIGHT_THEME} />}
      isActive={current === theme}
      onPress={() => dispatch(setTheme(theme))}
    />
  );
  return (
    <EditorScreen title={settingStrings.settingTheme} tabLabel={settingStrings.chooseTheme}>
      <RowGroup>
        {renderRow(themeDefine.DARK_THEME, settingStrings.darkTheme)}
        {renderRow(themeDefine.LIGHT_THEME, settingStrings.lightTheme)}
      </RowGroup>
      <RowGroup>
        <FormRow leftTitle={settingStrings.customTheme} onPress={() => navigation.open('customTheme')} />
      </RowGroup>
    </EditorScreen>
  );
}
