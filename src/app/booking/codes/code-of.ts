/** Any of the values of a code table. */
export type CodeOf<Table> = Table[keyof Table];
