const files = import.meta.glob<Record<string, string>>('./id/{app,categories,games,home,ui}.json', {
  eager: true,
  import: 'default'
})

/** Most players read Indonesian. These words of theirs come with the app: all that can stand on the first screen. */
export const firstTexts = Object.assign({}, ...Object.values(files)) as Record<string, string>
