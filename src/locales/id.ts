const files = import.meta.glob<Record<string, string>>('./id/*.json', { eager: true, import: 'default' })

export default Object.assign({}, ...Object.values(files)) as Record<string, string>
