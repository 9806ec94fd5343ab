/** Loads the URL in the iframe by POSTing a form-encoded body. */
export function postForm(frame: HTMLIFrameElement, url: string, fields: string) {
  const form = document.createElement('form');
  form.setAttribute('method', 'post');
  form.setAttribute('action', url);
  form.setAttribute('target', frame.name);
  for (const [name, value] of new URLSearchParams(fields)) {
    const input = document.createElement('input');
    Object.assign(input, { type: 'hidden', name, value });
    form.append(input);
  }
  document.body.append(form);
  // A field named "submit" would replace the form’s own method.
  HTMLFormElement.prototype.submit.call(form);
  form.remove();
}
