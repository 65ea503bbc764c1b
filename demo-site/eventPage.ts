/** The content of the page that a custom menu entry opens. */
export const eventPage = `<h1>Lantern Festival</h1>
<p>From 1 to 15 March every lantern hides a gift. <b>Three lanterns a day</b> are yours, ten more for each deposit.</p>
<table>
  <tr><th>Lantern</th><th>Gift</th></tr>
  <tr><td>Red</td><td>IDR 25,000</td></tr>
  <tr><td>Gold</td><td>IDR 250,000</td></tr>
  <tr><td>Jade</td><td>One in ten thousand: IDR 50,000,000</td></tr>
</table>
<p><a href="/pages/about">Who are we?</a></p>`
