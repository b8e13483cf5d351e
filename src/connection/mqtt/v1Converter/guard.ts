/** What can't be translated is noted and dropped as a whole: half a list would look like all of it. */
export function guard<Result>(translate: () => Result): Result | undefined {
  try {
    return translate();
  } catch (error) {
    // Its message may quote what was to be read, with the secrets in it.
    console.log(`Error: ${(error as Error).name}`);
    return undefined;
  }
}
