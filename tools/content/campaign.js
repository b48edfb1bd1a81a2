const { write } = require('./files');

module.exports = function () {
  write('config/districts/game.json', []);
};
