import { jwtDecode } from 'jwt-decode';
import type { Id } from '../types';

/** Reads what the app needs from a cloud token. The signature isn't checked here, because the cloud does that. */
export function decodeToken(token: string): { expiry?: number; userid?: Id; isDemo?: boolean } {
  try {
    const { exp, iss, user_info } = jwtDecode<{ exp?: number; iss?: string; user_info?: { id?: Id } }>(token);
    return { expiry: exp, userid: user_info?.id, isDemo: iss === 'demo' };
  } catch {
    return {};
  }
}
