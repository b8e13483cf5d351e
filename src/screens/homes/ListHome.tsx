import { useEffect, useState } from 'react';
import {
  ActivityIndicator,
  AppState,
  FlatList,
  LayoutAnimation,
  RefreshControl,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { connection } from '@/connection';
import { confirmDiscard } from '@/handles/confirmDiscard';
import { confirm, loading } from '@/handles/feedback';
import { hasUnsavedPane, navigation } from '@/handles/navigation';
import { device } from '@/platform/device';
import { logOut } from '@/store/actions/authActions';
import { refreshListHome } from '@/store/actions/homeActions';
import { removeUserIdDevice } from '@/store/actions/pushActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { listHomeSelector } from '@/store/selectors/homeSelectors';
import { searchHasText } from '@/store/services/searchHelpers';
import type { ApiResult, HomeRecord } from '@/store/types';
import { homeStrings } from '@/strings';
import {
  Body,
  ButtonIcon,
  ButtonLabelBorder,
  ButtonOverlay,
  CustomNavBar,
  Row,
  SearchInput,
  SingleTabView,
} from '@/ui';
import { bottomPadding, isTablet } from '@/ui/layout';
import { CustomLayoutSpring } from '@/ui/motion/layoutAnimations';
import { useOpenRouteParams } from '@/ui/panes/openPaneRoutes';
import { PaneStack } from '@/ui/panes/PaneStack';
import { leftPanePosition, PanePositionContext } from '@/ui/panes/panePosition';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { getMasterHubMac } from './getMasterHubMac';
import { HomeCard } from './HomeCard';
import { useChooseHome } from './useChooseHome';
import { useEngineerModeEntry } from './useEngineerModeEntry';

interface ListHomeProps {
  /** Whether a home is open behind the list. The back arrow returns to that home. Without one, it offers to log out. */
  backToMain?: boolean;
  /** Whether the list was opened from engineer mode. */
  engineerMode?: boolean;
}

/** Time between two checks whether somebody has shared a home with the user. */
const CHECK_INTERVAL_MS = 5000;
/** Minimum number of homes for which the list has a search field. */
const MIN_HOMES_FOR_SEARCH = 7;

/** List of the user's homes. A tap opens a home or, while the list is being edited, its settings. */
export function ListHome({ backToMain = false, engineerMode = false }: ListHomeProps) {
  const dispatch = useAppDispatch();
  const homes = useAppSelector(listHomeSelector);
  const hasFailed = useAppSelector(({ homeStatus }) => homeStatus.errorGetListHome);
  const [isEditing, setIsEditing] = useState(false);
  // Leaves edit mode when the list is empty, because the last home may have been deleted.
  if (isEditing && homes.length === 0) setIsEditing(false);
  const [search, setSearch] = useState('');
  const { isRefreshing, refresh } = useRefresh();
  const { chooseHome, hubSheet } = useChooseHome(backToMain && !isTablet);
  const handleLabelTap = useEngineerModeEntry();
  useEffect(loading.hide, []);
  useSharedHomeCheck(homes.length === 0);

  const changeEditing = (next: boolean) => {
    if (!isTablet) LayoutAnimation.configureNext(CustomLayoutSpring);
    else if (device.os === 'ios') LayoutAnimation.easeInEaseOut();
    setIsEditing(next);
  };
  const leaveEditing = () => {
    const leaveNow = () => changeEditing(false);
    // On tablets, the form beside the list closes, too.
    if (hasUnsavedPane()) confirmDiscard(leaveNow);
    else leaveNow();
  };
  const openEditHome = (home: HomeRecord) =>
    navigation.open('editHome', {
      home,
      onDoneEdit() {
        changeEditing(false);
        // On a tablet the editor closes together with its pane.
        if (!isTablet && navigation.currentKey() === 'editHome') navigation.back();
      },
    });
  const confirmLogout = () =>
    confirm({
      message: homeStrings.confirmLogout,
      confirmText: homeStrings.ok,
      onConfirm() {
        dispatch(removeUserIdDevice(undefined));
        dispatch(logOut());
      },
    });

  const leave = backToMain ? navigation.back : confirmLogout;

  const editedId = useOpenRouteParams('homeStack', 'editHome')?.home.id;
  const hasSearch = !isTablet && homes.length >= MIN_HOMES_FOR_SEARCH;
  const shownHomes = hasSearch ? homes.filter((home) => matchesSearch(home, search)) : homes;
  const columns = isTablet && !isEditing ? 2 : 1;

  const renderRight = () =>
    isEditing ? (
      <ButtonLabelBorder title={homeStrings.cancel} onPress={leaveEditing} />
    ) : (
      <View style={styles.actions}>
        <ButtonLabelBorder title={homeStrings.edit} onPress={() => changeEditing(true)} />
        <ButtonIcon iconName="add" accessibilityLabel={homeStrings.addHC} onPress={openAddHome} />
      </View>
    );

  const renderHome = ({ item, index }: { item: HomeRecord; index: number }) =>
    isEditing ? (
      <Row
        leftTitle={item.name || String(item.domain)}
        isActive={isTablet && item.id === editedId}
        rightIconName="chevron-right"
        firstBorder={index === 0}
        lastBorder={index === shownHomes.length - 1}
        onPress={() => openEditHome(item)}
      />
    ) : (
      <View style={[styles.card, columns > 1 && styles.besideAnother]}>
        <HomeCard home={item} onPress={() => chooseHome(item)} />
      </View>
    );

  const renderBody = () => {
    if (hasFailed) {
      return (
        <View style={styles.middle}>
          {isRefreshing ? (
            <ActivityIndicator size="large" color={palette.COLOR_INDICATOR} />
          ) : (
            <ButtonOverlay title={homeStrings.errorGetHome} onPress={refresh} />
          )}
        </View>
      );
    }
    if (homes.length === 0) {
      return (
        <View style={styles.middle}>
          <Text role="heading" style={styles.emptyTitle}>
            {homeStrings.titleEmptyHome}
          </Text>
          <Text style={styles.emptyText}>{homeStrings.contentEmptyHome}</Text>
          <ButtonOverlay title={homeStrings.addHC} width={isTablet ? 510 : undefined} onPress={openAddHome} />
        </View>
      );
    }
    return (
      <FlatList
        // `FlatList` can't change `numColumns` once it is mounted.
        key={columns}
        numColumns={columns}
        columnWrapperStyle={columns > 1 && styles.cards}
        data={shownHomes}
        keyExtractor={({ id }) => String(id)}
        renderItem={renderHome}
        ListHeaderComponent={
          hasSearch ? (
            <SearchInput
              width="100%"
              placeholder={homeStrings.inputSearch}
              value={search}
              onChangeText={setSearch}
              style={styles.search}
            />
          ) : null
        }
        ListEmptyComponent={
          <Text role="status" style={styles.emptyText}>
            {uiStrings.nothingFound}
          </Text>
        }
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={palette.COLOR_INDICATOR} />
        }
        contentContainerStyle={styles.list}
      />
    );
  };

  const page = (
    <>
      <CustomNavBar
        title={homeStrings.selectHC}
        onLeft={isEditing ? leaveEditing : leave}
        renderRight={homes.length > 0 ? renderRight : undefined}
      />
      <SingleTabView
        tabLabel={isEditing ? homeStrings.editHC : homeStrings.listHC}
        onPressLabel={engineerMode || isTablet ? undefined : handleLabelTap}
      >
        {renderBody()}
      </SingleTabView>
    </>
  );
  return (
    <Body paddingLeft={false}>
      {isTablet && isEditing ? (
        <View style={styles.split}>
          <View style={styles.half}>
            <PanePositionContext value={leftPanePosition}>{page}</PanePositionContext>
          </View>
          <View style={styles.half}>
            <PaneStack name="homeStack" hint={homeStrings.chooseHomeToEdit} />
          </View>
        </View>
      ) : (
        page
      )}
      {hubSheet}
    </Body>
  );
}

const matchesSearch = (home: HomeRecord, search: string): boolean =>
  [home.name, home.domain as string, getMasterHubMac(home)].some((text) => searchHasText(text, search));

const openAddHome = () => navigation.open('addHome');

function useRefresh() {
  const dispatch = useAppDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);
  return {
    isRefreshing,
    refresh() {
      setIsRefreshing(true);
      dispatch(refreshListHome({ onDoneRefresh: () => setIsRefreshing(false) }));
    },
  };
}

/** Refreshes the list soon after somebody has shared a home. Used for empty lists, which can't be pulled down. */
function useSharedHomeCheck(isEmpty: boolean) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isEmpty) return;
    let isChecking = false;
    const timer = setInterval(async () => {
      if (isChecking || AppState.currentState !== 'active' || navigation.currentKey() !== 'listHome') return;
      isChecking = true;
      const { data, isErrorShown } = await connection
        .getListHome()
        .catch((): ApiResult => ({ success: false }));
      isChecking = false;
      if (data?.length) dispatch(refreshListHome());
      // The session has ended. Another request would open the dialog about it again.
      if (isErrorShown) clearInterval(timer);
    }, CHECK_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isEmpty, dispatch]);
}

const palette = common();

const styles = StyleSheet.create({
  split: { flex: 1, flexDirection: 'row' },
  half: { flex: 1 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  list: { padding: 16, paddingBottom: bottomPadding },
  search: { marginBottom: 16 },
  cards: { marginHorizontal: -8 },
  card: { marginBottom: 16 },
  besideAnother: { width: '50%', paddingHorizontal: 8 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  emptyTitle: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  emptyText: { color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_CONTENT, textAlign: 'center' },
});
