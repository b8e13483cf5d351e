type Word<Text extends string> = Text extends `${infer Key}\n` ? Key : Text;
type Words<Text extends string, Found = never> = Text extends `${infer First} ${infer Rest}`
  ? Words<Rest, Found | Word<First>>
  : Exclude<Found | Word<Text>, ''>;

/** The keys in the text, which the compiler knows one by one. */
export const list = <const Text extends string>(keys: Text) => keys.trim().split(/\s+/) as Words<Text>[];
