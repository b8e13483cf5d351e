import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { overlays } from '@/handles/overlays';

interface Card {
  /** Id of the device. If this card unmounts, another card with the same id keeps the panel open. */
  deviceId?: string;
  renderContent: () => ReactNode;
}

/** All mounted cards that have a panel. */
const cards = new Set<Card>();
let openedPanel: { card: Card; idbase: number } | undefined;

/** Returns the given card. If it was unmounted, returns the card that has replaced it for the same device. */
const currentCard = (card: Card): Card | undefined =>
  cards.has(card) || card.deviceId === undefined
    ? card
    : [...cards].find(({ deviceId }) => deviceId === card.deviceId);

/**
 * Returns a function that opens the card's panel over the screen. The panel re-renders with the card, and closes when
 * the device has no card any more.
 */
export function useDevicePanel(deviceId: string | undefined, renderContent: (() => ReactNode) | undefined) {
  const card = useRef<Card>({ deviceId, renderContent: () => null }).current;
  const hasPanel = !!renderContent;
  useLayoutEffect(() => {
    Object.assign(card, { deviceId, renderContent });
  });
  useLayoutEffect(() => {
    if (hasPanel) cards.add(card);
    return () => void cards.delete(card);
  }, [card, hasPanel]);
  useEffect(() => {
    if (openedPanel?.card === card) overlays.overlay?.forceUpdate();
  });
  // This cleanup runs after all layout effects, so a card that replaces this one is already in `cards`.
  useEffect(
    () => () => {
      if (openedPanel?.card !== card) return;
      const next = currentCard(card);
      if (next && next !== card) {
        openedPanel.card = next;
        overlays.overlay?.forceUpdate();
      } else overlays.overlay?.hide(openedPanel.idbase);
    },
    [card],
  );

  return (options: { title?: string; notScaleAnimation: boolean }) => {
    const current = currentCard(card);
    if (!current) return;
    const panel = { card: current, idbase: Date.now() };
    openedPanel = panel;
    overlays.overlay?.show({
      ...options,
      idbase: panel.idbase,
      renderContent: () => panel.card.renderContent(),
    });
  };
}
