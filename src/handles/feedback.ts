import { holdPresses } from '@/platform/input/holdPresses';
import type { ApiResult } from '@/store/types';
import { commonStrings } from '@/strings/commonStrings';
import { homeStrings } from '@/strings/homeStrings';
import { type AlertOptions, type NotifyOptions, overlays, type WayOut } from './overlays';

/** The status of a request that nobody answered. */
export const NO_ANSWER = 597;
/** The text that says so. */
const NO_LINK = 998;

/** Some callers take this for a success, most the stricter test below. */
export const hasSucceeded = ({ success }: ApiResult): boolean => success;
export const isOk = ({ success, statusCode }: ApiResult): boolean => success && statusCode === 200;

/** The veil over the whole screen while a request is on its way. A long wait needs a `text` that says what it is for. */
export const loading = {
  show: (text?: string, wayOut?: WayOut) => overlays.customLoading?.show(text, wayOut),
  hide: () => overlays.customLoading?.hide(),
};

/** Hides by itself. Without a text there is no banner. */
export const showBanner = (title = '', options?: Omit<NotifyOptions, 'title'>): void =>
  overlays.notify?.pushNotify({ title, autoHide: true, ...options });

interface Message extends Omit<AlertOptions, 'message' | 'leftButton' | 'middleButton' | 'rightButton'> {
  /** The text of the one button, unless it reads "OK". */
  okText?: string;
  onOk?: () => void;
}

/** A dialog that tells something. One that is open already gives way. */
export const showMessage = (message = '', { okText, onOk, ...options }: Message = {}): void =>
  overlays.customAlert?.alert({
    title: commonStrings.notification,
    message,
    ...options,
    leftButton: { text: okText ?? commonStrings.ok, onPress: onOk },
  });

/** Longer than a dialog takes from its closing to its button's action. */
const AFTER_BUTTON_MS = 300;

/**
 * A message between two steps that share one loading veil. Closed without its button, for example with the phone's
 * back button, the next step never starts, and the veil has to go.
 */
export function askUnderVeil(message: string, { onOk, onClose, ...options }: Message): void {
  // What it said of the last step is over, and now the dialog speaks.
  loading.show('');
  let isAnswered = false;
  showMessage(message, {
    ...options,
    onOk() {
      isAnswered = true;
      onOk?.();
    },
    onClose() {
      onClose?.();
      setTimeout(() => isAnswered || loading.hide(), AFTER_BUTTON_MS);
    },
  });
}

interface Question extends Omit<AlertOptions, 'leftButton' | 'rightButton'> {
  /** The texts of the two buttons, unless they read "Cancel" and "Confirm". */
  cancelText?: string;
  confirmText?: string;
  onConfirm: () => void;
  onCancel?: () => void;
}

/** A dialog that asks before something is done: the way out at the left, the way on at the right. */
export function confirm({
  cancelText = commonStrings.cancel,
  confirmText = homeStrings.confirm,
  onConfirm,
  onCancel,
  ...options
}: Question): void {
  overlays.customAlert?.alert({
    title: commonStrings.notification,
    ...options,
    leftButton: { text: cancelText, onPress: onCancel },
    rightButton: { text: confirmText, onPress: onConfirm },
  });
}

/** Closes the dialog of a message or a question without any of its buttons; `then` runs once it is gone. */
export const closeDialog = (then?: () => void): void => overlays.customAlert?.close(then);

/** Why a request has failed: in the peer's own words, else in the app's. */
export const reasonOf = ({ statusCode, message }: ApiResult, failed?: string): string =>
  (typeof message === 'string' && message) ||
  failed ||
  (statusCode === NO_ANSWER && commonStrings.statusCodes[NO_LINK]) ||
  commonStrings.requestFailed;

/** Tells of a failure, unless the connection has. `failed` says what hasn't worked when the peer says nothing. */
export function tellFailure(answer: ApiResult, failed?: string): void {
  if (!answer.isTold) showBanner(reasonOf(answer, failed), { type: 'error' });
}

interface Banners {
  /** The banner after a success. */
  done?: string;
  /** The banner after a failure for which the peer gives no reason. An empty text shows none after any. */
  failed?: string;
  isDone?: (answer: ApiResult) => boolean;
}

export type Outcome = ApiResult & {
  isDone: boolean;
  /** The editor has nothing left to do: it is done, or the home no longer has what was edited. */
  isOver: boolean;
};

const lost: ApiResult = { success: false, statusCode: NO_ANSWER };

/** The requests under the veil. It stays for the last of them. */
let running = 0;

/** Until the answer nobody may leave: a screen closes itself once it is saved, and would close the next one instead. */
export const isWaitingForAnswer = (): boolean => running > 0;

/**
 * Sends a change to the cloud or a hub: the veil lies over the screen until the answer, then a banner says how it
 * went. Resolves with the answer and whether it counts as a success; never rejects.
 */
export async function runUnderVeil(
  request: () => Promise<ApiResult>,
  { done, failed, isDone = isOk }: Banners = {},
): Promise<Outcome> {
  running += 1;
  // A quick answer would let the second tap of a double tap through.
  holdPresses();
  loading.show();
  const answer = await request().catch(() => lost);
  running -= 1;
  if (running === 0) loading.hide();
  const hasWorked = isDone(answer);
  if (hasWorked) showBanner(done);
  else if (failed !== '') tellFailure(answer, failed);
  return { ...answer, isDone: hasWorked, isOver: hasWorked || !!answer.isGone };
}

/** For a small change, during which the user goes on: only a failure is told. Resolves with whether it worked. */
export async function runAside(request: () => Promise<ApiResult>): Promise<boolean> {
  const answer = await request().catch(() => lost);
  if (!answer.success) tellFailure(answer);
  return answer.success;
}
