import { useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Body, KeyBoardScroll, Row, RowInput, RowInput2, RowLabel, RowSwitch, SmartSwipeRow } from '..';
import type { SmartSwipeRowHandle } from '../rows/SmartSwipeRow';

const noop = () => {};

export function RowsSection() {
  const [name, setName] = useState('Living room');
  const [password, setPassword] = useState('');
  const [isOn, setIsOn] = useState(true);
  const [swiped, setSwiped] = useState('');
  const rows = useRef<(SmartSwipeRowHandle | null)[]>([]);
  const closeOthers = (dragged: number) =>
    rows.current.forEach((row, i) => {
      if (i !== dragged) row?.row.snapTo({ index: 1 });
    });

  return (
    <Body>
      <KeyBoardScroll contentContainerStyle={styles.page}>
        <Row
          firstBorder
          leftTitle="Themes"
          leftIconName="lock"
          rightIconName="chevron-right"
          rightTitle="Dark theme"
          onPress={noop}
        />
        <Row leftTitle="A title that is much too long for its row" rightTitle="beside another long one" />
        <Row leftTitle="Home Controller" subTitle="192.168.1.20" isActive onPress={noop} />
        <Row leftTitle="Read-only" rightIconName="chevron-right" disable onPress={noop} />
        <RowSwitch
          leftTitle="Notifications"
          subTitle="On this phone"
          isCheck={isOn}
          onChange={({ checked }) => setIsOn(checked)}
        />
        <RowSwitch
          leftTitle="Locked switch"
          leftIconName="lock"
          isCheck={isOn}
          switchDisable
          switchOnPress={() => setIsOn(!isOn)}
        />
        <RowInput leftTitle="Name" placeholder="Room name" value={name} onChangeText={setName} />
        <RowInput
          lastBorder
          leftTitle="Password"
          typeInput="password"
          value={password}
          onChangeText={setPassword}
        />
        <RowInput2
          height={44}
          borderRadius
          placeholder="Search device"
          value={name}
          onChangeText={setName}
          style={styles.apart}
        />
        <RowLabel leftTitle="Device" rightTitle="Target state" style={styles.apart} />
        {['Swipe me', 'Or me'].map((title, i) => (
          <SmartSwipeRow
            key={title}
            ref={(row) => {
              rows.current[i] = row;
            }}
            onDrag={() => closeOthers(i)}
            onPressRow={() => setSwiped(`pressed ${title}`)}
            right={[
              {
                label: 'Delete',
                component: () => <Text style={styles.white}>Delete</Text>,
                backgroundColor: '#CE3F3F',
                onPress: () => setSwiped(`deleted ${title}`),
              },
            ]}
          >
            <Row leftTitle={title} rightTitle={swiped} />
          </SmartSwipeRow>
        ))}
      </KeyBoardScroll>
    </Body>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  apart: { marginVertical: 12 },
  white: { color: 'white' },
});
