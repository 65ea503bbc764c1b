/** "2024-05-01T10:20:30.000Z" as "2024-05-01 10:20:30"; a text of another form stays as it is. */
export function formatTimestampText(value: string): string {
  const [day, time] = value.split('T')
  return time === undefined ? value : `${day} ${time.split('.')[0]}`
}
