import type { AppConfiguration } from '../src/app/core/configuration/app-configuration.ts';

/**
 * The page may load from the company's servers, and run code only of outside services. Their scripts load
 * more from where they came from, and report to it.
 */
export function withHosts(html: string, settings: AppConfiguration): string {
  const outside = [
    ...(settings.outsideHosts ?? []),
    ...originsOf(settings.analyticsScript, settings.consentScript, settings.destygoWebchatScript),
  ];
  // All other addresses are links, which open outside the page.
  const servers = originsOf(
    settings.apiDomain,
    settings.liferayApiDomain,
    settings.liferayDomain,
    settings.noImage,
    settings.accommImgHeader,
    settings.consellInsular.img,
    settings.marketingAutomation?.address,
    ...Object.values(settings.servicesExtras),
    ...Object.values(settings.foodImages),
    ...Object.values(settings.videos),
  );
  const additions: Readonly<Record<string, readonly string[]>> = {
    script: outside,
    style: outside,
    font: outside,
    frame: outside,
    img: [...outside, ...servers],
    media: [...outside, ...servers],
    connect: [...outside, ...servers],
  };
  return html.replace(/(\w+)-src 'self'/g, (source, kind: string) =>
    [source, ...new Set(additions[kind])].join(' '),
  );
}

/** What isn't used has no address, and what stands on the page's own server a short one. */
const originsOf = (...addresses: readonly (string | undefined)[]): string[] =>
  addresses
    .filter((address) => address !== undefined && /^https?:/i.test(address))
    .map((address) => new URL(address!).origin);
