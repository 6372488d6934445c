/**
 * Lists fixed brand colours as hex strings, keyed by project and by social network.
 */
export const projectColors = {
  calendar: '#005FF9',
  mail: '#005FF9',
  cloud: '#07A5FE',
  konvo: '#0DC268',
};

export const socialColors = {
  facebook: '#1877F2',
  instagram: '#E4405F',
  linkedin: '#0A66C2',
  pinterest: '#BD081C',
  reddit: '#FF4500',
  tumblr: '#36465D',
  youtube: '#FF0000',
};
