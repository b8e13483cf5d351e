import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Blur } from '@/ui/Blur';
import { nativeDriver } from '@/ui/motion/animation';
import { PopupLayer } from './PopupLayer';

interface OverlayOptions {
  renderContent: () => ReactNode;
  /** Name of the panel for screen readers. */
  title?: string;
  /** Identifies this opening of the panel. If the number changes, the content is mounted again instead of updated. */
  idbase?: number;
  notScaleAnimation?: boolean;
}

interface OverlayHandle {
  show(options: OverlayOptions): void;
  /** Closes the panel if it was opened with this `idbase`. Without an `idbase`, closes any panel. */
  hide(idbase?: number): void;
  /** Re-renders the open content. */
  forceUpdate(): void;
}

interface OverlayProps {
  ref?: Ref<OverlayHandle>;
  /** Views in front of the panel, such as banners. */
  children?: ReactNode;
}

/** Shows a card's panel in the middle of the screen. */
export function Overlay({ ref, children }: OverlayProps) {
  const [isOpen, setIsOpen] = useState(false);
  // `forceUpdate` copies the options to re-render the content. They are kept after closing, so that the content stays
  // visible during the fade-out.
  const [options, setOptions] = useState<OverlayOptions>();
  const idbase = options?.idbase;
  const close = useCallback(() => setIsOpen(false), []);

  useImperativeHandle(
    ref,
    () => ({
      show(newOptions) {
        setOptions(newOptions);
        setIsOpen(true);
      },
      hide(openingId) {
        if (openingId === undefined || openingId === idbase) close();
      },
      forceUpdate() {
        if (isOpen) setOptions((current) => current && { ...current });
      },
    }),
    [isOpen, idbase, close],
  );

  return (
    <PopupLayer isOpen={isOpen} label={options?.title} onClose={close} backdrop={<Blur tint="dark" />}>
      {options && (
        <Content key={idbase} isAnimated={!options.notScaleAnimation}>
          {options.renderContent()}
        </Content>
      )}
      {children}
    </PopupLayer>
  );
}

function Content({ isAnimated, children }: { isAnimated: boolean; children: ReactNode }) {
  const scale = useRef(new Animated.Value(isAnimated ? 0.7 : 1)).current;
  useEffect(() => {
    Animated.spring(scale, { toValue: 1, useNativeDriver: nativeDriver }).start();
  }, [scale]);
  return <Animated.View style={[styles.content, { transform: [{ scale }] }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
