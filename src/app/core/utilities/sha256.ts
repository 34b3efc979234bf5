import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** As 64 small hexadecimal digits. The browser's own digest is missing where a page isn't secure. */
export const sha256Of = (text: string): string => bytesToHex(sha256(utf8ToBytes(text)));
