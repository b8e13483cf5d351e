export const openLink = async () => {};
