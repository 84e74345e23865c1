/** Reads an answer of the platform's hosts. The number that says how it went may come as text. */
export const parseReply = (text: string) =>
  JSON.parse(text, (name, value) => (/^(result|ret)$/.test(name) && /^-?\d+$/.test(value) ? Number(value) : value));
