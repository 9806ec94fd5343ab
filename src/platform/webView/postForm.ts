/** Has the frame show what the address answers to a form: "name=value&…". */
export function postForm(frame: HTMLIFrameElement, address: string, fields: string) {
  const form = document.createElement('form');
  form.setAttribute('method', 'post');
  form.setAttribute('action', address);
  form.setAttribute('target', frame.name);
  for (const [name, value] of new URLSearchParams(fields)) {
    const input = document.createElement('input');
    Object.assign(input, { type: 'hidden', name, value });
    form.append(input);
  }
  document.body.append(form);
  // A field may be called "submit".
  HTMLFormElement.prototype.submit.call(form);
  form.remove();
}
