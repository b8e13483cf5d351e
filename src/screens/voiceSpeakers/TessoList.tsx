import { useEffect } from 'react';
import { RefreshControl, StyleSheet, Text, View } from 'react-native';
import { useSpeakerRequest } from '@/cards/voiceSpeaker/useSpeakerRequest';
import { connection } from '@/connection';
import { showBanner } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { tessoGetList, tessoGetListVoice } from '@/store/actions/tessoActions';
import { APP_EVENT } from '@/store/appEvents';
import { useAppDispatch, useAppSelector, useCanEdit } from '@/store/hooks';
import type { TessoRecord } from '@/store/types';
import { tessoStrings } from '@/strings';
import { Button, ButtonIcon, ButtonLabel, EditorScreen, Icon } from '@/ui';
import { isTablet } from '@/ui/layout';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { SwipeList } from '@/ui/lists/SwipeList';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

const add = () => navigation.open('setupTessoStep1');

/** List of the home's voice speakers. */
export function TessoList() {
  const dispatch = useAppDispatch();
  const { loading: isLoading, hasFailed, data: speakers } = useAppSelector(({ tesso }) => tesso.tessoList);
  const canEdit = useCanEdit();
  const sendRequest = useSpeakerRequest();
  const load = () => void dispatch(tessoGetList());
  useEffect(() => {
    dispatch(tessoGetList());
    dispatch(tessoGetListVoice());
  }, [dispatch]);

  const remove = async ({ id: tesso_id }: TessoRecord) => {
    const { result, message } = await sendRequest(() => connection.tessoDelete({ tesso_id }), {
      event: APP_EVENT.onDeleteTessoDone,
      tesso_id,
    });
    if (result === 'confirmed' && message?.payload?.success) showBanner(tessoStrings.deleteTessoSuccess);
    if (result === 'timeout') showBanner(tessoStrings.deleteTessoTimeout, { type: 'warning' });
    if (result === 'refused' || message?.payload?.success === false)
      showBanner(tessoStrings.errorDeleteTesso, { type: 'warning' });
    if (result === 'unreachable') showBanner(tessoStrings.errorDeleteTesso, { type: 'error' });
  };

  return (
    <EditorScreen
      title={tessoStrings.listTesso}
      tabLabel={tessoStrings.info}
      hasBack={!isTablet}
      isList
      renderRight={
        canEdit
          ? () => <ButtonIcon iconName="add" accessibilityLabel={tessoStrings.addTesso} onPress={add} />
          : undefined
      }
    >
      {speakers.length === 0 && !isLoading ? (
        <View style={styles.empty}>
          {hasFailed ? (
            <ButtonLabel title={emptyStrings.failed} onPress={load} />
          ) : (
            <>
              <Text style={styles.emptyText}>
                {canEdit ? tessoStrings.dontHaveTesso : tessoStrings.noTesso}
              </Text>
              {canEdit && <Button title={tessoStrings.addTesso} onPress={add} />}
            </>
          )}
        </View>
      ) : (
        <SwipeList
          items={speakers}
          getKey={({ id }) => `index_${id}`}
          renderItem={(speaker) => <RowTesso speaker={speaker} />}
          getAction={(speaker) =>
            canEdit
              ? {
                  title: tessoStrings.delete,
                  backgroundColor: palette.STATUS_LOST_CONNECT_COLOR,
                  onPress: () => void remove(speaker),
                }
              : undefined
          }
          refreshControl={
            <RefreshControl refreshing={isLoading} onRefresh={load} tintColor={palette.COLOR_INDICATOR} />
          }
        />
      )}
    </EditorScreen>
  );
}

function RowTesso({ speaker }: { speaker: TessoRecord }) {
  const { name, mac, is_connect } = speaker;
  const isOnline = Number(is_connect) === 1;
  return (
    <PressArea onPress={() => navigation.open('tessoControl', { tesso: speaker })} style={styles.row}>
      <View style={[styles.content, !isOnline && styles.offline]}>
        <Icon
          name="mic"
          size={32}
          color={isOnline ? palette.STATUS_ONLINE_COLOR : palette.COLOR_ICON_NORMAL}
        />
        <Text numberOfLines={2} style={styles.name}>
          {name || mac}
        </Text>
      </View>
    </PressArea>
  );
}

const palette = common();

const styles = StyleSheet.create({
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  emptyText: { textAlign: 'center', color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  row: { height: 80, backgroundColor: palette.CARD_BACKGROUND_COLOR },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  name: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  // Uses opacity, because the theme's colour for inactive icons isn't visible on every card.
  offline: { opacity: 0.5 },
});
