/**
 * Types chromium.mjs for TypeScript: the search resolves to undefined when no candidate can be
 * run.
 */
export function findChromium(): Promise<string | undefined>;
export function installChromium(): void;
