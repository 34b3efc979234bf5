import type { RewardTexts } from '../../core/club/rewards';

/** The last picture is the largest, and more than a phone needs. */
export function pictureOf({ multimedia }: RewardTexts): string | undefined {
  const pictures = multimedia?.mainImage ?? [];
  return (pictures.at(-2) ?? pictures.at(-1))?.url;
}
