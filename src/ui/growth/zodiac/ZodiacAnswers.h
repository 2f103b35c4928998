// Shows the server's answers about zodiac stones in the windows that are open.
#pragma once

#include "engine/Containers.h"

struct SP_ZODIACSTONE_COMBINE;

namespace ZodiacAnswers {
void ShowHeld();
void ShowJoined(const SP_ZODIACSTONE_COMBINE& answer);

// --- What is mounted
void CelebrateMounting(const List<int>& slots); // these have got another stone
void ShowCrest();                               // it is another one now
void ShowMounted();
// What came of a try to enchant a slot. result: 0, or why there was no try; hasRisen: the try has succeeded.
void ShowSlot(int result, int slot, bool hasRisen);
} // namespace ZodiacAnswers
