// What happens by itself when somebody attacks the own character.
#pragma once

// If a player attacks, and the own player has chosen so in the settings, player killing is switched on to strike back,
// and for a while he can't leave a dungeon that has a time limit.
void AnswerPlayerKiller();
