import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { overlays } from '@/handles/overlays';

interface Card {
  /** Names the device. Without it no other card can go on with the panel. */
  deviceId?: string;
  draw: () => ReactNode;
}

/** The cards on the screen that have a panel. */
const cards = new Set<Card>();
let opened: { card: Card; idbase: number } | undefined;

/** The card itself, or the one that a list has drawn anew for its device. */
const presentCard = (card: Card): Card | undefined =>
  cards.has(card) || card.deviceId === undefined
    ? card
    : [...cards].find(({ deviceId }) => deviceId === card.deviceId);

/**
 * A card's panel over the screen. It is drawn again with the card, and closes when the device has no card any more.
 * Gives what opens it.
 */
export function useDevicePanel(deviceId: string | undefined, draw: (() => ReactNode) | undefined) {
  const card = useRef<Card>({ deviceId, draw: () => null }).current;
  const hasPanel = !!draw;
  useLayoutEffect(() => {
    Object.assign(card, { deviceId, draw });
  });
  useLayoutEffect(() => {
    if (hasPanel) cards.add(card);
    return () => void cards.delete(card);
  }, [card, hasPanel]);
  useEffect(() => {
    if (opened?.card === card) overlays.overlay?.forceUpdate();
  });
  // By now the cards that take the place of this one are there.
  useEffect(
    () => () => {
      if (opened?.card !== card) return;
      const next = presentCard(card);
      if (next && next !== card) {
        opened.card = next;
        overlays.overlay?.forceUpdate();
      } else overlays.overlay?.hide(opened.idbase);
    },
    [card],
  );

  return (look: { title?: string; notScaleAnimation: boolean }) => {
    const present = presentCard(card);
    if (!present) return;
    const panel = { card: present, idbase: Date.now() };
    opened = panel;
    overlays.overlay?.show({ ...look, idbase: panel.idbase, renderContent: () => panel.card.draw() });
  };
}
