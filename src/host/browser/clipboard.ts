/** Returns whether the text was copied. The newer way is refused by many web views, and in frames of other pages. */
export function copyText(text: string) {
  const field = document.createElement('textarea');
  field.value = text;
  // Otherwise the keyboard would open, and iPhones would enlarge the page.
  field.readOnly = true;
  Object.assign(field.style, { position: 'fixed', top: '0', fontSize: '16px', opacity: '0' });
  document.body.append(field);
  field.select();
  // Older iPhones select nothing by that.
  field.setSelectionRange(0, text.length);
  const copied = document.execCommand('copy');
  field.remove();
  return copied;
}
