/** One text for all languages, or one for each locale. */
export type ServerText = string | Readonly<Record<string, string>>;

/** An entry in a menu that the bank sends. */
export interface ServerMenuItem {
  /** The name of the screen to open. For some entries it is only the name by which their permissions are found. */
  readonly name: string;
  readonly title: ServerText;
  readonly icon?: string;
  /** The id of a bank process, if the entry opens its form. */
  readonly flowId?: string;
  /** The id of a widget's page, if the entry opens that, and (below) the widget's client id. */
  readonly urlId?: string;
  readonly clientId?: string;
  readonly viewType?: string;
}
