/*
 * Checks that a document parsed on first use can be visited, printed and spread like a plain one,
 * and that rewriting it yields a separate copy.
 */
import { Kind, print, visit } from 'graphql';
import { expect, it } from 'vitest';
import { gql } from './gql';

it('makes documents that tools can rewrite without touching the original', () => {
  const document = gql('query Some { user { email } }');
  const renamed = visit(document, {
    Name: (node) => (node.value === 'email' ? { ...node, value: 'name' } : node),
  });
  expect(print(renamed)).toContain('name');
  expect(print(document)).toContain('email');
  expect({ ...document }.kind).toBe(Kind.DOCUMENT);
});
