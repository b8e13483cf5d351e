/**
 * Runs a translation. If it throws, the whole message is dropped, because an incomplete list would replace the complete
 * one.
 */
export function tryTranslate<Result>(translate: () => Result): Result | undefined {
  try {
    return translate();
  } catch (error) {
    // Logs only the name, because the error's message may quote the input, including secrets.
    console.log(`Error: ${(error as Error).name}`);
    return undefined;
  }
}
