/** One text for all languages, or one for each locale. */
export type ServerText = string | Readonly<Record<string, string>>;

/** An entry in a menu that the bank sends. */
export interface ServerMenuItem {
  /** The name of the screen to open. For some entries it is only the name by which their permissions are found. */
  readonly name: string;
  readonly title: ServerText;
  readonly icon?: string;
  /** Set if the entry opens a form of one of the bank's processes: the id of that process. */
  readonly flowId?: string;
  /**
   * Set if the entry opens a widget (a web page shown inside the app): the id of the page, and (below) the widget's
   * client id.
   */
  readonly urlId?: string;
  readonly clientId?: string;
  readonly viewType?: string;
}
