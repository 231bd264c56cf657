/** One text for each locale, or one text for all. */
export type ServerText = string | Readonly<Record<string, string>>;

/** An entry of the menus that the bank sends. */
export interface ServerMenuItem {
  /** The screen that it opens, or the menu name by which permissions are found. */
  readonly name: string;
  readonly title: ServerText;
  readonly icon?: string;
  /** A process form of the bank. */
  readonly flowId?: string;
  /** The page of a web widget, with the widget's client. */
  readonly urlId?: string;
  readonly clientId?: string;
  readonly viewType?: string;
}
