// Whether the tutorial leads the player. It is over when he has come to its end or has skipped it.
#pragma once

bool IsInTutorialQuest();            // his main quest belongs to it
bool IsLedByTutorial();              // through the main quest that he has now
bool IsBeforeTutorialEnd(int quest); // also on the way between its quests; never where no quest is led
