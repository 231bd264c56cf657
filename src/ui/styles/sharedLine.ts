/** A text with a badge at its end. One that would leave the text too little stands below it. */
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
