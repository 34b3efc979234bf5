/** International calling codes, without "+": the likeliest ones first, the others by country. */
export const PhonePrefixList: readonly string[] = (
  '34 33 212 39 44 49 93 355 376 244 1268 599 966 213 54 374 297 61 43 994 1242 973 880 1246 32 ' +
  '501 229 1441 375 591 387 267 55 673 359 226 257 975 238 237 1 974 235 56 86 357 57 269 850 ' +
  '82 506 385 53 45 1767 593 20 503 971 291 421 386 372 251 63 358 241 220 995 233 350 1473 30 ' +
  '299 590 502 592 224 240 245 509 504 852 36 91 62 964 98 353 1345 679 354 972 1876 81 962 7 ' +
  '254 996 686 965 856 266 371 961 231 218 423 370 352 853 389 261 60 265 960 223 356 596 230 ' +
  '222 262 52 691 373 377 976 382 1664 258 95 264 674 977 505 227 234 47 687 64 968 31 92 680 ' +
  '507 675 595 51 689 48 351 1787 236 420 242 1809 250 40 684 685 378 1784 290 1758 239 221 381 ' +
  '248 232 65 963 252 94 27 249 46 41 597 268 66 886 255 992 670 228 690 676 1868 216 993 90 ' +
  '380 256 598 998 678 58 84 967 253 260 263 225'
).split(' ');

interface PhonePrefixFlag {
  /** The flag of a country, as the emoji of its code. */
  readonly key: string;
  readonly value: string;
}

/** Calling codes by flag. Countries that share a code stand there each. */
export const PhonePrefixFlags: readonly PhonePrefixFlag[] = (
  'ES34 FR33 MA212 IT39 GB44 DE49 AF93 AL355 AD376 AO244 AG1268 NL599 SA966 DZ213 AR54 AM374 ' +
  'AW297 AU61 AT43 AZ994 BS1242 BH973 BD880 BB1246 BY375 BE32 BZ501 BJ229 BT975 BO591 BA387 ' +
  'BW267 BR55 BN673 BG359 BF226 BI257 CV238 KH855 CM237 CA1 CF236 TD235 CL56 CN86 CO57 KM269 ' +
  'CG242 CD243 CR506 HR385 CU53 CY357 CZ420 DK45 DJ253 DM1767 DO1 EC593 EG20 SV503 GQ240 ER291 ' +
  'EE372 ET251 FJ679 FI358 GA241 GM220 GE995 GH233 GR30 GD1473 GT502 GN224 GW245 GY592 HT509 ' +
  'HN504 HU36 IS354 IN91 ID62 IR98 IQ964 IE353 IL972 JM1876 JP81 JO962 KZ7 KE254 KI686 KW965 ' +
  'KG996 LA856 LV371 LB961 LS266 LR231 LY218 LI423 LT370 LU352 MG261 MW265 MY60 MV960 ML223 ' +
  'MT356 MH692 MR222 MU230 MX52 FM691 MD373 MC377 MN976 ME382 MA212 MZ258 MM95 NA264 NR674 ' +
  'NP977 NL31 NC687 NZ64 NI505 NE227 NG234 KP850 KR82 MK389 NO47 OM968 PK92 PW680 PS970 PA507 ' +
  'PG675 PY595 PE51 PH63 PL48 PT351 QA974 RO40 RU7 RW250 KN1869 LC1758 VC1784 WS685 SM378 ST239 ' +
  'SA966 SN221 RS381 SC248 SL232 SG65 SK421 SI386 SB677 SO252 ZA27 ES34 LK94 SD249 SR597 SE46 ' +
  'CH41 SY963 TW886 TJ992 TZ255 TH66 TL670 TG228 TO676 TT1868 TN216 TR90 TM993 TV688 UG256 ' +
  'UA380 AE971 UY598 UZ998 VU678 VA379 VE58 VN84 YE967 ZM260 ZW263'
)
  .split(' ')
  .map((entry) => ({ key: flagOf(entry.slice(0, 2)), value: entry.slice(2) }));

function flagOf(country: string): string {
  const regionalA = 0x1f1e6;
  return [...country]
    .map((letter) => String.fromCodePoint(regionalA + letter.charCodeAt(0) - 'A'.charCodeAt(0)))
    .join('');
}

/** Records write it as "34", "+34" or "0034". Empty for what is none. */
export const callingCode = (prefix: string): string => String(Number(prefix) || '');

/** Records that lack it are of people in Spain. */
export const callingCodeOrSpain = (prefix: string): string => callingCode(prefix) || '34';

/** A number as the phone dials it from anywhere: "+34600100001". Empty where there is none. */
export const fullPhoneNumber = (prefix: string, phone: string): string =>
  phone && `+${callingCodeOrSpain(prefix)}${phone}`;
