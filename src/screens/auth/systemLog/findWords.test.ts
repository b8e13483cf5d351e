/*
 * Runs both functions in sequence and puts found stretches in brackets, for a blank search, two
 * words and a word without a match.
 */
import { stretchesOf, wordsOf } from './findWords';

test.each([
  ['  ', 'POST /site (1)', ['POST /site (1)']],
  ['post (1', 'POST /site (1)', ['[POST]', ' /site ', '[(1]', ')']],
  ['put', 'POST /site (1)', ['POST /site (1)']],
])('a search for "%s" in "%s" marks %j', (search, line, marked) => {
  expect(
    stretchesOf(line, wordsOf(search)).map(({ text, isFound }) => (isFound ? `[${text}]` : text)),
  ).toEqual(marked);
});
