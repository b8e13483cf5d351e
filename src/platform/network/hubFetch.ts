import BlobUtil from 'react-native-blob-util';
import type { HttpFetch } from './http.types';

/** A request that accepts a self-signed certificate. Only for addresses on the local network. */
export const hubFetch: HttpFetch = async (url, { method, headers, body }) => {
  const answer = await BlobUtil.config({ trusty: true }).fetch(method, url, headers, body);
  return answer.text();
};
