/**
 * Types webkit.mjs for TypeScript: the search answers synchronously, with undefined when a needed
 * program isn't found.
 */
export function findWebKit(): string | undefined;
export function installWebKit(): void;
