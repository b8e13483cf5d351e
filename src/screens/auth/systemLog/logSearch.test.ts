/*
 * Feeds the pattern straight into the splitting, for a blank search, two words of which one
 * contains a parenthesis, and a word without a match.
 */
import { splitByMatches, toSearchPattern } from './logSearch';

test.each([
  ['  ', 'POST /site (1)', ['POST /site (1)']],
  ['post (1', 'POST /site (1)', ['[POST]', ' /site ', '[(1]', ')']],
  ['put', 'POST /site (1)', ['POST /site (1)']],
])('searching for "%s" splits the log line "%s" into %j (matches in brackets)', (search, line, marked) => {
  expect(
    splitByMatches(line, toSearchPattern(search)).map(({ text, isMatch }) => (isMatch ? `[${text}]` : text)),
  ).toEqual(marked);
});
