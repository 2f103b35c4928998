// What happens by itself when somebody attacks the own character.
#pragma once

class Character;

// A monster has hit the player while a window covers the field: he is told, and his character strikes back.
void AnswerMonster(Character& monster);
// If a player attacks, and the own player has chosen so in the settings, player killing is switched on to strike back,
// and for a while he can't leave a dungeon that has a time limit.
void AnswerPlayerKiller();
