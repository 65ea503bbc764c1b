/** Video players that can be embedded in HTML of the site. Other embedded pages become links. */
export const videoHosts = [
  'www.youtube.com',
  'www.youtube-nocookie.com',
  'player.vimeo.com',
  'www.dailymotion.com',
  'geo.dailymotion.com'
]
