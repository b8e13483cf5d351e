import { blockPresses } from '@/platform/input/blockPresses';
import type { ApiResult } from '@/store/types';
import { commonStrings } from '@/strings/commonStrings';
import { homeStrings } from '@/strings/homeStrings';
import { type AlertOptions, type CancelAction, type NotifyOptions, overlays } from './overlays';

/** Status code of a request that got no response. */
export const NO_RESPONSE_STATUS = 597;
/** Key of the error text for `NO_RESPONSE_STATUS` in `commonStrings.statusCodes`. */
const NO_RESPONSE_TEXT_KEY = 998;

/** Whether a request succeeded. `isOk` is stricter: it also requires the status code 200. */
export const hasSucceeded = ({ success }: ApiResult): boolean => success;
export const isOk = ({ success, statusCode }: ApiResult): boolean => success && statusCode === 200;

/** Loading overlay that covers the whole screen during a request. Pass a `text` that explains a long wait. */
export const loading = {
  show: (text?: string, cancelAction?: CancelAction) => overlays.customLoading?.show(text, cancelAction),
  hide: () => overlays.customLoading?.hide(),
};

/** Shows a banner that hides by itself. An empty title shows no banner. */
export const showBanner = (title = '', options?: Omit<NotifyOptions, 'title'>): void =>
  overlays.notify?.pushNotify({ title, autoHide: true, ...options });

interface Message extends Omit<AlertOptions, 'message' | 'leftButton' | 'middleButton' | 'rightButton'> {
  /** Text of the button. Default: "OK". */
  okText?: string;
  onOk?: () => void;
}

/** Shows a message in a dialog with one button. It replaces a dialog that is already open. */
export const showMessage = (message = '', { okText, onOk, ...options }: Message = {}): void =>
  overlays.customAlert?.alert({
    title: commonStrings.notification,
    message,
    ...options,
    leftButton: { text: okText ?? commonStrings.ok, onPress: onOk },
  });

/** After a dialog has closed, its button's `onPress` is called within this time. */
const BUTTON_DELAY_MS = 300;

/**
 * Shows a message between two steps that share one loading overlay. The message's button starts the next step. If the
 * user closes the message in another way, for example with the phone's back button, the overlay is hidden.
 */
export function showMessageWithLoading(message: string, { onOk, onClose, ...options }: Message): void {
  // Clears the overlay's text, because it describes the previous step.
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
      setTimeout(() => isAnswered || loading.hide(), BUTTON_DELAY_MS);
    },
  });
}

interface Question extends Omit<AlertOptions, 'leftButton' | 'rightButton'> {
  /** Texts of the two buttons. Defaults: "Cancel" and "Confirm". */
  cancelText?: string;
  confirmText?: string;
  onConfirm: () => void;
  onCancel?: () => void;
}

/** Asks for confirmation in a dialog. The left button cancels, the right one confirms. */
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

/** Closes an open message or question without calling any of its buttons. `onClosed` runs after it has closed. */
export const closeDialog = (onClosed?: () => void): void => overlays.customAlert?.close(onClosed);

/** Returns why a request failed: the message in the response, otherwise `failed` or a general text. */
export const getFailureReason = ({ statusCode, message }: ApiResult, failed?: string): string =>
  (typeof message === 'string' && message) ||
  failed ||
  (statusCode === NO_RESPONSE_STATUS && commonStrings.statusCodes[NO_RESPONSE_TEXT_KEY]) ||
  commonStrings.requestFailed;

/**
 * Shows an error banner for a failed request, unless the user has already been told. `failed` is the text for a
 * response without a message.
 */
export function showFailure(result: ApiResult, failed?: string): void {
  if (!result.isErrorShown) showBanner(getFailureReason(result, failed), { type: 'error' });
}

interface Banners {
  /** Text of the banner after a success. */
  done?: string;
  /** Text of the banner after a failure whose response has no message. An empty string disables failure banners. */
  failed?: string;
  isDone?: (result: ApiResult) => boolean;
}

export type RequestOutcome = ApiResult & {
  isDone: boolean;
  /** Whether the editor can close: the change is saved, or the home no longer has the edited record. */
  canClose: boolean;
};

const noResponse: ApiResult = { success: false, statusCode: NO_RESPONSE_STATUS };

/** Number of requests under the loading overlay, which hides after the last of them. */
let runningRequests = 0;

/**
 * Whether a request is running under the loading overlay. The back button is ignored during a request, because a screen
 * closes itself after saving. If the user had already gone back, the previous screen would close, too.
 */
export const isRequestRunning = (): boolean => runningRequests > 0;

/**
 * Sends a change to the cloud or a hub. The loading overlay covers the screen until the response, then a banner shows
 * the result. Resolves to the response and whether it counts as a success; never rejects.
 */
export async function runWithLoading(
  request: () => Promise<ApiResult>,
  { done, failed, isDone = isOk }: Banners = {},
): Promise<RequestOutcome> {
  runningRequests += 1;
  // Blocks the second tap of a double tap, because a fast response may already have hidden the overlay by then.
  blockPresses();
  loading.show();
  const result = await request().catch(() => noResponse);
  runningRequests -= 1;
  if (runningRequests === 0) loading.hide();
  const hasWorked = isDone(result);
  if (hasWorked) showBanner(done);
  else if (failed !== '') showFailure(result, failed);
  return { ...result, isDone: hasWorked, canClose: hasWorked || !!result.isGone };
}

/**
 * Sends a small change without blocking the screen. Shows a banner only if it fails. Resolves to whether it succeeded.
 */
export async function runInBackground(request: () => Promise<ApiResult>): Promise<boolean> {
  const result = await request().catch(() => noResponse);
  if (!result.success) showFailure(result);
  return result.success;
}
