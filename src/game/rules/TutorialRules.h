// Whether the tutorial guides the player. It ends with its last quest, or when the player skips it. Who doesn't begin
// with it is up to the server (server/quests/Tutorial.cpp).
#pragma once

bool IsInTutorialQuest(); // the current main quest belongs to the tutorial, even if the player has skipped the tutorial
bool IsLedByTutorial();   // the current main quest belongs to the tutorial, and the player hasn't skipped it
// This main quest comes before the end of the tutorial, and the player hasn't skipped the tutorial.
bool IsBeforeTutorialEnd(int quest);
// At the first quest players are asked whether they want to, but not new ones with the character that they have just
// made.
bool MaySkipTutorial();
