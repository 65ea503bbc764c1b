// The site responds in the player's language. Its messages are written in English, with the Indonesian text next to
// them.

const messages: Record<string, string> = {
  'Google did not vouch for you.': 'Google tidak mengonfirmasi akun Anda.',
  'That code is not right.': 'Kode itu tidak benar.',
  'That PIN is not right. Please try again.': 'PIN itu tidak benar. Silakan coba lagi.',
  'The code does not match the picture.': 'Kode tidak sesuai dengan gambar.',
  'The password needs 8 to 20 characters with letters and digits.':
    'Kata sandi harus 8 sampai 20 karakter dengan huruf dan angka.',
  'The PIN has six digits.': 'PIN terdiri dari enam angka.',
  'The two passwords differ.': 'Kedua kata sandi berbeda.',
  'There is nothing to move in your lottery wallet.': 'Tidak ada dana di dompet togel Anda.',
  'This account is locked. Please contact our customer service.':
    'Akun ini dikunci. Silakan hubungi layanan pelanggan kami.',
  'This code is no longer good. Please ask for a new one.': 'Kode ini sudah tidak berlaku. Silakan minta kode baru.',
  'This name is taken.': 'Nama ini sudah dipakai.',
  'We do not know this e-mail address.': 'Alamat email ini tidak terdaftar.',
  'We do not know this phone number.': 'Nomor ponsel ini tidak terdaftar.',
  'We have sent you a code.': 'Kami telah mengirim kode kepada Anda.',
  'We have sent you a link. Please look into your mailbox.':
    'Kami telah mengirim tautan. Silakan periksa kotak masuk email Anda.',
  'We have sent you a new code.': 'Kami telah mengirim kode baru.',
  'We no longer ask for codes.': 'Kami tidak lagi meminta kode.',
  'Your account is protected now.': 'Akun Anda sekarang terlindungi.',
  'Your current password is not right.': 'Kata sandi Anda saat ini tidak benar.',
  'Your details are saved.': 'Data Anda sudah disimpan.'
}

/** Registers the Indonesian text of a message and returns the English one. */
export function bilingual(english: string, indonesian: string): string {
  messages[english] = indonesian
  return english
}

export async function inIndonesian(response: Response): Promise<Response> {
  return new Response(translate(await response.text()), response)
}

/** Replaces each English message in a JSON text. */
export const translate = (json: string): string =>
  json.replace(/"(?:[^"\\]|\\.)*"/g, (quoted) => {
    const known = messages[quoted.includes('\\') ? JSON.parse(quoted) : quoted.slice(1, -1)]
    return known ? JSON.stringify(known) : quoted
  })
