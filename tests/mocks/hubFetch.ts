import { request as httpRequest } from 'node:http';
import { request as httpsRequest } from 'node:https';
import type { HttpFetch } from '@/platform/network/http.types';

/**
 * Accepts the self-signed certificates of hubs, as phones do. Connections aren't reused, because the hub of the next
 * test has the same address.
 */
export const hubFetch: HttpFetch = (url, { method, headers, body }) =>
  new Promise((resolve, reject) => {
    const send = url.startsWith('https:') ? httpsRequest : httpRequest;
    const request = send(
      url,
      { method, headers, rejectUnauthorized: false, agent: false },
      async (response) => {
        try {
          response.setEncoding('utf8');
          let text = '';
          for await (const chunk of response) text += chunk;
          resolve(text);
        } catch (error) {
          reject(error);
        }
      },
    );
    request.on('error', reject);
    request.end(body);
  });
