/*
 * Answers requests about what has already happened: movements of money, bets and the details of a
 * single bet. The two forms pass through readForm with a table of field rules, and its error must
 * be returned before the values are used. The handlers then only convert dates and numbers into
 * ranges; betReport.ts and statement.ts make the rows.
 */
import { number, text } from '../../src/core/read.ts'
import { betPage } from '../betPage.ts'
import { betReport, gameStatement } from '../betReport.ts'
import { findBet } from '../bets.ts'
import { day, dayText, startOfDay } from '../clock.ts'
import { type Fields, readForm } from '../forms.ts'
import { movementsOf } from '../ledger.ts'
import { playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'
import { latestTransfers, transactionHistory } from '../statement.ts'

const addEndpoints: AddEndpoints = (server) => {
  server.post('/getStatement', playersOnly, async (context) => {
    const { world, player } = context.var
    const { sent, invalid } = await readForm(context.req, statementFields)
    if (invalid) return invalid
    // Only the dates count, not the times. The app requests one day more than the player has chosen: a later one for
    // games, an earlier one for transactions.
    const [first, last] = [sent.start_date, sent.end_date].map((date) =>
      startOfDay(dayText(Date.parse(text(date).replace(' ', 'T'))))
    ) as [number, number]
    // The rules allow only 1 and 2, so everything past this line is a request for transactions.
    if (sent.transaction_type === 1) return context.json({ data: gameStatement(world, player, first, last) })
    // Adding a day to the start undoes the extra earlier day, and adding one to the end includes
    // the whole last day. If the player chooses the 5th to the 7th, the app sends the 4th and the
    // 7th, and movements from the start of the 5th until just before the 8th remain.
    const movements = movementsOf(world, player).filter(({ time }) => time >= first + day && time < last + day)
    return context.json({ data: transactionHistory(movements) })
  })

  server.get('/account/lastDirectTransfer', playersOnly, (context) => {
    const { world, player } = context.var
    // The limit applies to the movements before latestTransfers sees them, so fewer than 20 rows
    // can result.
    return context.json({ data: latestTransfers(movementsOf(world, player).slice(0, 20)) })
  })

  server.post('/player_report', playersOnly, async (context) => {
    const { world, player } = context.var
    // This rule depends on the player, so it is made for each request and added to the fixed ones.
    const own: Fields = { player_agent_id: (id) => id === player.agentId }
    const { sent, invalid } = await readForm(context.req, { ...reportFields, ...own })
    if (invalid) return invalid
    // The form has seconds, the report needs milliseconds. The added 999 includes the whole last
    // second: 1700 becomes 1700999.
    return context.json({
      data: betReport(world, player, {
        from: number(sent.filter_date_start) * 1000,
        until: number(sent.filter_date_end) * 1000 + 999,
        category: number(sent.category),
        ticket: text(sent.ticket_value),
        provider: text(sent.provider),
        result: number(sent.win_lose_status),
        rows: number(sent.rows)
      })
    })
  })

  // The phone's browser opens this page, without the session and the headers of the app.
  server.get('/bet_details/:id', (context) => {
    const bet = findBet(context.var.world, context.req.param('id'))
    // Indonesian is the default, also without the header. The text en-US,id gives English, but
    // id,en gives Indonesian, because only the start counts.
    const inIndonesian = !context.req.header('accept-language')?.startsWith('en')
    return bet ? context.html(betPage(bet, inIndonesian ? 'id' : 'en')) : context.notFound()
  })
}

export default addEndpoints

const time = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.\d{3}Z$/

const statementFields: Fields = {
  // The type must be a number; the text '1' is refused.
  transaction_type: (type) => type === 1 || type === 2,
  start_date: time,
  end_date: time
}

/**
 * The pattern /^/ accepts any text, even an empty one, while turnover must be empty. The rows may
 * be left empty or have up to three digits.
 */
const reportFields: Fields = {
  filter_date_start: /^\d+$/,
  filter_date_end: /^\d+$/,
  category: /^\d+$/,
  ticket_value: /^/,
  currency: /^IDR$/,
  provider: /^/,
  turnover: /^$/,
  search_option: /^(ticket_id|win_lose_status)$/,
  win_lose_status: /^[0-3]$/,
  rows: /^\d{0,3}$/
}
