type Word<Text extends string> = Text extends `${infer Key}\n` ? Key : Text;
type Words<Text extends string, Found = never> = Text extends `${infer First} ${infer Rest}`
  ? Words<Rest, Found | Word<First>>
  : Exclude<Found | Word<Text>, ''>;

/** Splits a text into route keys, typed as a union of these keys. */
export const splitKeys = <const Text extends string>(keys: Text) => keys.trim().split(/\s+/) as Words<Text>[];
