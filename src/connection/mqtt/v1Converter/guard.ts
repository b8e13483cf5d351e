/** What can't be translated is noted and dropped as a whole: half a list would look like all of it. */
export function guard<Result>(translate: () => Result): Result | undefined {
  try {
    return translate();
  } catch (error) {
    console.log(`Error: ${(error as Error).message}`);
    return undefined;
  }
}
