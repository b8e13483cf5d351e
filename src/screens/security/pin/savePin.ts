import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { ApiResult } from '@/store/types';

/** Closes the screen once the cloud has taken the PIN over. The home tells the new one with its members. */
export async function savePin(
  request: () => Promise<ApiResult>,
  texts: { done: string; failed: string },
): Promise<void> {
  const { isDone } = await runUnderVeil(request, { ...texts, isDone: hasSucceeded });
  if (!isDone) return;
  void connection.checkVersion();
  navigation.back();
}
