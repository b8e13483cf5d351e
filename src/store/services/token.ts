import { jwtDecode } from 'jwt-decode';
import type { Id } from '../types';

/** What the app reads from a cloud token; its signature is the cloud's business. */
export function readToken(token: string): { expiry?: number; userid?: Id } {
  try {
    const { exp, user_info } = jwtDecode<{ exp?: number; user_info?: { id?: Id } }>(token);
    return { expiry: exp, userid: user_info?.id };
  } catch {
    return {};
  }
}
