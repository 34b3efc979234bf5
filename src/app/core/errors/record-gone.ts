/** What was about to be changed isn't there any more: somebody has removed it meanwhile. Nothing is made in its place. */
export class RecordGone extends Error {}
