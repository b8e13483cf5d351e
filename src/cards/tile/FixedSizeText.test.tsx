import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Scene } from '../scenes/Scene';
import { ContainerDevice } from './ContainerDevice';
import { DeviceTile } from './DeviceTile';

test.each<[string, ReactElement, texts: string[]]>([
  [
    'a tile',
    <ContainerDevice key="1" bottomTitle={'Door\nHall'} rightTitle="Open" />,
    ['Door', 'Hall', 'Open'],
  ],
  [
    'a tile without a state',
    <DeviceTile key="2" width={108} deviceName="Door" roomName="Hall" />,
    ['Door', 'Hall'],
  ],
  ['a scene', <Scene key="3" title="Good night" />, ['Good night']],
])("the texts of %s ignore the phone's font size setting", (_, tile, texts) => {
  render(tile);
  for (const text of texts) expect(screen.getByText(text).props.allowFontScaling).toBe(false);
});
