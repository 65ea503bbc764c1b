/** Players of films that may stand in a text of the site. Everything else gets a web view of its own. */
export const videoHosts = [
  'www.youtube.com',
  'www.youtube-nocookie.com',
  'player.vimeo.com',
  'www.dailymotion.com',
  'geo.dailymotion.com'
]
