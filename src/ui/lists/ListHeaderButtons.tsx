import { StyleSheet, View } from 'react-native';
import { groupStrings } from '@/strings';
import { ButtonIcon, ButtonLabelBorder } from '../buttons';

interface ListHeaderButtonsProps {
  /** Whether there is a button to edit the list. False if the list has nothing to edit. */
  hasEdit?: boolean;
  isEditing: boolean;
  onChangeEditing: (isEditing: boolean) => void;
  addLabel: string;
  onAdd: () => void;
}

/** Buttons at the right of a list's header: one starts or ends editing, the other adds an entry. */
export const ListHeaderButtons = ({
  hasEdit = true,
  isEditing,
  onChangeEditing,
  addLabel,
  onAdd,
}: ListHeaderButtonsProps) => (
  <View style={styles.buttons}>
    {hasEdit && (
      <ButtonLabelBorder
        title={isEditing ? groupStrings.cancel : groupStrings.edit}
        onPress={() => onChangeEditing(!isEditing)}
      />
    )}
    {!isEditing && <ButtonIcon iconName="add" accessibilityLabel={addLabel} onPress={onAdd} />}
  </View>
);

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
