/**
 * Lets the app ask for a link or the Wi-Fi settings to be opened and does nothing, so a test stays
 * inside the app.
 */
export const openLink = async () => {};
export const openWifiSettings = async () => {};
