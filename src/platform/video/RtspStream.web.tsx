import { useEffect, useRef } from 'react';
import type { RtspStreamProps } from './RtspStream.types';

/** Browsers can't play RTSP. */
export const canPlayRtsp = false;

export function RtspStream({ onError }: RtspStreamProps) {
  const fail = useRef(onError);
  useEffect(() => fail.current(), []);
  return null;
}
