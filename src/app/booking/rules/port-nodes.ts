import { PortCode } from '../codes/port-codes.ts';

const nodes: Readonly<Record<string, string | undefined>> = {
  [PortCode.ibizaP]: PortCode.ibiza,
  [PortCode.sanAntonio]: PortCode.ibiza,
  [PortCode.formenteraP]: PortCode.formentera,
  [PortCode.palma]: PortCode.mallorca,
  [PortCode.alcudia]: PortCode.mallorca,
  [PortCode.ciutadella]: PortCode.menorca,
  [PortCode.mahon]: PortCode.menorca,
  [PortCode.barcelona]: PortCode.barcelonaNodo,
  [PortCode.tanger2]: PortCode.tanger,
};

const areas: Readonly<Record<string, string | undefined>> = {
  ...nodes,
  // San Antonio stands for itself here.
  [PortCode.sanAntonio]: undefined,
  [PortCode.valencia]: PortCode.NLE,
  [PortCode.denia]: PortCode.NLE,
  [PortCode.almeria]: PortCode.NAC,
  [PortCode.motril]: PortCode.NAC,
  [PortCode.malaga]: PortCode.NAC,
  [PortCode.nador]: PortCode.melilla,
};

/** The code by which crossings are searched for. */
export const getNodeByCode = (port: string): string => nodes[port] ?? port;

/** The stretch of coast: routes between the same two count as the same when a booking changes route. */
export const getNodeByCodeNew = (port: string): string => areas[port] ?? port;
