const files = import.meta.glob<Record<string, string>>('./id/{app,categories,games,home,ui}.json', {
  eager: true,
  import: 'default'
})

/** Most players read Indonesian, so the Indonesian texts of the first screen are part of the first bundle. */
export const firstTexts = Object.assign({}, ...Object.values(files)) as Record<string, string>
