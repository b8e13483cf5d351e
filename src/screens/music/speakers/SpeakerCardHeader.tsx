import { StyleSheet, Text, View } from 'react-native';
import { speakerStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { common } from '@/ui/theme';

/** A speaker's name, and a button with more actions. */
export const SpeakerCardHeader = ({ name, onMore }: { name: string; onMore: () => void }) => (
  <View style={styles.header}>
    <View style={styles.nameBlock}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </View>
    <ButtonIcon
      iconName="more-horiz"
      accessibilityLabel={`${speakerStrings.more}, ${name}`}
      onPress={onMore}
    />
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 8, pointerEvents: 'box-none' },
  // On Android a text ignores `pointerEvents`, so a view around it has to let touches through.
  nameBlock: { flex: 1, pointerEvents: 'none' },
  name: { color: 'white', fontSize: common().FONT_SIZE_TITLE },
});
