export interface HttpRequest {
  method: 'GET' | 'POST' | 'PUT';
  headers: Record<string, string>;
  body?: string;
  /** Aborts the request. A request that hasn't been sent yet is never sent. */
  signal?: AbortSignal;
}

/**
 * Sends a request and resolves to the response's text, whatever the HTTP status. Rejects when the server can't be
 * reached.
 */
export type HttpFetch = (url: string, request: HttpRequest) => Promise<string>;
