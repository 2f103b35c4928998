// Shows the server's answers about zodiac stones in the windows that are open.
#pragma once

#include "engine/Containers.h"

struct SP_ZODIACSTONE_COMBINE;
struct SP_ZODIAC_UPGRADE;

namespace ZodiacAnswers {
// How many of these stones are left beside those that lie in the window to be joined.
int BesideLaid(int stone, int count);
void ShowHeld();
void ShowJoined(const SP_ZODIACSTONE_COMBINE& answer);

// --- What is mounted
void CelebrateMounting(const List<int>& slots); // these have got another stone
void ShowProtection();
void ShowMounted();
void ShowBest(); // the best stones were mounted together
void ShowSlot(const SP_ZODIAC_UPGRADE& answer);
} // namespace ZodiacAnswers
