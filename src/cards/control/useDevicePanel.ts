import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { overlays } from '@/handles/overlays';

interface Card {
  /** Id of the device. Without it, no other card can take over the open panel. */
  deviceId?: string;
  draw: () => ReactNode;
}

/** All mounted cards that have a panel. */
const cards = new Set<Card>();
let opened: { card: Card; idbase: number } | undefined;

/** The card itself or, once it is unmounted, the card that replaced it for the same device. */
const presentCard = (card: Card): Card | undefined =>
  cards.has(card) || card.deviceId === undefined
    ? card
    : [...cards].find(({ deviceId }) => deviceId === card.deviceId);

/**
 * Returns a function that opens the card's panel over the screen. The panel re-renders with the card, and closes when
 * the device has no card any more.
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
  // This cleanup runs after all layout effects, so a card that replaces this one is already in `cards`.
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
