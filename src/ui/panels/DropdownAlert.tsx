import { type Ref, useImperativeHandle, useRef } from 'react';
import { type BannerHandle, SmartNotify, type SmartNotifyProps } from './SmartNotify';

/**
 * A banner without a queue: each message replaces the previous one. A message without `timeDismiss` stays as long as
 * the previous message.
 * The app's screens call `showBanner` from `handles/feedback` instead.
 */
export function DropdownAlert({
  ref,
  ...props
}: Omit<SmartNotifyProps, 'ref'> & { ref?: Ref<BannerHandle> }) {
  const banner = useRef<BannerHandle>(null);
  const closeInterval = useRef(2000);
  useImperativeHandle(ref, () => {
    const show: BannerHandle['show'] = ({ type, title = '', timeDismiss } = {}) => {
      closeInterval.current = timeDismiss ?? closeInterval.current;
      banner.current?.show({ type, title, autoHide: true, timeDismiss: closeInterval.current });
    };
    return { show, pushNotify: show, hide() {} };
  }, []);
  return <SmartNotify {...props} ref={banner} />;
}
