/*
 * Offers English and Vietnamese as choice rows. A press dispatches the language's code, and the
 * row whose code matches the stored one is marked as active.
 */
import { setLanguage } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { settingStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowGroup } from '@/ui';

export function SettingLanguage() {
  const dispatch = useAppDispatch();
  // This subscription also renders the screen again after a change, which is when the titles are
  // read in the new language.
  const language = useAppSelector(({ config }) => config.language);
  const renderRow = (code: typeof language, title: string) => (
    <ChoiceRow leftTitle={title} isActive={language === code} onPress={() => dispatch(setLanguage(code))} />
  );
  return (
    <EditorScreen title={settingStrings.settingLanguage} tabLabel={settingStrings.chooseLanguage}>
      <RowGroup>
        {renderRow('en', settingStrings.english)}
        {renderRow('vi', settingStrings.vietnamese)}
      </RowGroup>
    </EditorScreen>
  );
}
