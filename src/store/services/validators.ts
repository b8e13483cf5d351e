/**
 * Checks of texts that the user has typed. Some accept an empty text, because only the caller knows whether the field
 * is required.
 */

type Text = string | null | undefined;

const EMAIL = /^[\w.%+-]+@[a-z\d.-]+\.[a-z]{2,}$/i;
const NUMBER = /^\d+$/;
const PHONE_NUMBER = /^[\d+]+$/;
/**
 * Letters of all languages, digits and blanks. Characters outside the Basic Multilingual Plane are excluded, because
 * hubs cut them in half.
 */
const NAME = /^(?:(?![\u{10000}-\u{10FFFF}])[\p{L}\d\s])+$/u;
const DOMAIN_LABEL = /^[\w.-]+$/;
const IP_PART = '(?:25[0-5]|2[0-4]\\d|[01]?\\d?\\d)';
const IP = new RegExp(`^(?:${IP_PART}\\.){3}${IP_PART}$`);
const MAC = /^[\da-f]{2}([-:])(?:[\da-f]{2}\1){4}[\da-f]{2}$|^(?:[\da-f]{4}\.){2}[\da-f]{4}$/i;
const WEB_ADDRESS = /\b(?:(?:https?|ftp):\/\/|www\.)/i;

export const isValidEmail = (text: Text): boolean => !text || EMAIL.test(text);
export const isNumber = (text: Text): boolean => NUMBER.test(text ?? '');
export const isPhoneNumber = (text: Text): boolean => PHONE_NUMBER.test(text ?? '');
export const isName = (text: Text): boolean => NAME.test(text ?? '');
export const isDomainHC = (text: Text): boolean => DOMAIN_LABEL.test(text ?? '');
export const isValidIP = (text: Text): boolean => IP.test(text ?? '');
export const isValidMAC = (text: Text): boolean => text === '' || MAC.test(text ?? '');
export const hasHttp = (text: Text): boolean => WEB_ADDRESS.test(text ?? '');

/** Despite the name, returns true only for undefined, and false for null, an empty string and 0. */
export const isNullOrEmpty = (value: unknown): value is undefined => value === undefined;
export const isNullOrUndefinded = (value: unknown): boolean => value == null;
