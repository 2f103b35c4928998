// Whether the tutorial leads the player. It is over when he has come to its end or has skipped it.
#pragma once

bool IsInTutorialQuest();            // his main quest belongs to it, even if he has skipped it
bool IsLedByTutorial();              // the same, unless he has
bool IsBeforeTutorialEnd(int quest); // that main quest comes before its end, and he hasn't skipped it
