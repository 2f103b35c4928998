// Begins and ends automatic hunting as places and quests want it. AutoPlay::IsOn tells whether it is on.
#pragma once

class BaseScreenUI;
class PC;

// The character has come to a new place. A hunt that was on before goes on here, and a quest that has led him here can
// begin one.
void HuntHere(BaseScreenUI& screen, const PC& own);
void StopHunting();
