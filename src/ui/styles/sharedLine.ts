/**
 * Styles for a text with a badge at the end of its line. If the badge leaves too little space for the text, it moves
 * below.
 */
export const SharedLine = {
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 10,
    rowGap: 5,
  },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: '45%' },
} as const;
