/*
 * Runs each validator over texts that it has to accept, texts that it has to reject, and empty
 * input.
 */
import { expect, test } from 'vitest';
import { email, validateDomain, validateEmailV2, validatePassword } from './validate';

// The password "abcdefg\n1234567" is long enough as a whole, but neither of its lines reaches
// eight characters. The long domain ends in "!", which fails as top level before any leading label
// is tested.
test.each([
  [email, ['write to ann@b.co today'], ['ann@b', 'ann @b.co', '@b.co']],
  [
    validateEmailV2,
    ['ann.lee@my-firm.co.uk', 'Ann+x@B.Co', '"ann lee"@b.co', 'ann@[10.0.0.999]'],
    ['a..b@c.co', '.a@c.co', 'a@c.c', 'a@c', 'a b@c.co', 'see a@c.co', 'a@c.co\n', 'a@10.0.0.1'],
  ],
  [
    validatePassword,
    ['abcdefg1', '1234567a', 'é-------a1', 'short\nlonger than 8'],
    ['abcdefgh', '12345678', 'abcdef1', 'abcdefg\n1234567'],
  ],
  [
    validateDomain,
    ['firm.co', 'a_b.c.firm.co', 'xn--abc.xn--abc.de', '-firm.co'],
    ['Firm.co', '-a.firm.co', 'firm.c', 'firm', '.co', 'a..co', `${'xn--a.'.repeat(60)}!`],
  ],
])('%o', (validate, accepted, rejected) => {
  // Filtering keeps the texts that were judged wrongly, so a failure shows which they are.
  expect(accepted.filter((text) => !validate(text))).toEqual([]);
  expect(rejected.filter((text) => validate(text))).toEqual([]);
  expect([validate(''), validate(null)]).toEqual(['', null]);
});
