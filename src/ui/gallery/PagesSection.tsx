import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Body, Card, CustomNavBar, KeyboardAwareFlatList, Row, SingleTabView, TabView } from '..';
import { imgs } from '../theme';

const devices = Array.from({ length: 25 }, (_, i) => `Device ${i + 1}`);

interface PageProps {
  tabLabel: string;
}

const Devices = (_: PageProps) => (
  <KeyboardAwareFlatList
    data={devices}
    renderItem={({ item }) => <Row leftTitle={item} style={styles.row} />}
    contentContainerStyle={styles.page}
  />
);

const Rooms = ({ onOpen }: PageProps & { onOpen: () => void }) => (
  <ScrollView contentContainerStyle={styles.page}>
    <Card imageSource={imgs().defaultImageRoom} height={100} width="50%" onPress={onOpen}>
      <Text style={styles.name}>Living room</Text>
    </Card>
    <Card imageSource={imgs().defaultImageRoom} onPress={onOpen}>
      <Text style={styles.name}>Another room</Text>
    </Card>
    <Card
      imageSource="http://127.0.0.1:9/missing.png"
      cacheImage
      defaultImageSource={imgs().listhome_bedroom}
      height={100}
      gradientOverlay={false}
      materialButton={false}
      onPress={() => {}}
    >
      <Text style={styles.name}>A picture that can't be loaded</Text>
    </Card>
  </ScrollView>
);

const Empty = (_: PageProps) => <View />;

export function PagesSection() {
  const [page, setPage] = useState(0);
  const [isRoomOpen, setIsRoomOpen] = useState(false);
  const [hasAttic, setHasAttic] = useState(true);
  return (
    <Body>
      <CustomNavBar title={`Page ${page}`} back={false} />
      <TabView onChangeTab={({ i }) => setPage(i)}>
        <Rooms tabLabel="Ground floor" onOpen={() => setIsRoomOpen(true)} />
        <Devices tabLabel="Devices" />
        {hasAttic && <Empty tabLabel="Attic" />}
        <Empty tabLabel="A floor with a long name" />
        <Empty tabLabel="Garden" />
      </TabView>
      <View style={styles.half}>
        <SingleTabView tabLabel="Scenes list" onPressLabel={() => setHasAttic(!hasAttic)}>
          <Text style={styles.name}>Content</Text>
        </SingleTabView>
      </View>
      {isRoomOpen && (
        <View style={StyleSheet.absoluteFill}>
          <Card
            imageSource={imgs().defaultImageRoom}
            borderRadius={false}
            gradientOverlay={false}
            onPress={() => setIsRoomOpen(false)}
          />
        </View>
      )}
    </Body>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 8 },
  row: { marginBottom: 5 },
  name: { padding: 12, color: 'white', fontSize: 16 },
  half: { height: 160 },
});
