import { StyleSheet, View } from 'react-native';
import { groupStrings } from '@/strings';
import { ButtonIcon, ButtonLabelBorder } from '../buttons';

interface ListButtonsProps {
  /** False for a list that has nothing to edit. */
  hasEdit?: boolean;
  isEditing: boolean;
  onChangeEditing: (isEditing: boolean) => void;
  addLabel: string;
  onAdd: () => void;
}

/** At the right of a list's header: into editing and out of it, and a new entry. */
export const ListButtons = ({
  hasEdit = true,
  isEditing,
  onChangeEditing,
  addLabel,
  onAdd,
}: ListButtonsProps) => (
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
