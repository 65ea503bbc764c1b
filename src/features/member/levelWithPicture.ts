const levels = ['Regular', 'Silver', 'Gold', 'Platinum']

/** The name of a level as it is in the file names of its pictures; undefined if the site has none for the level. */
export const levelWithPicture = (level: string): string | undefined =>
  levels.find((name) => name.toLowerCase() === level.toLowerCase())
