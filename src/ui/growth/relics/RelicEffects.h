// The sums of what restored parts give.
#pragma once

#include "engine/Containers.h"

class _TextData_RelicPartsInfo;

namespace RelicEffects {
// How many outcomes a part can have.
int OutcomesOf(const _TextData_RelicPartsInfo& part);
void Add(Dictionary<int, int>& effects, int stat, int value);
// Every restored part of a relic with its outcome.
void AddRelic(Dictionary<int, int>& effects, int relic);
// The same of all relics, with what the complete ones give besides.
Dictionary<int, int> OfAll();
// Restored to its last part.
bool IsComplete(int relic);
// "공격력 + 5", a line each.
std::string Lines(const Dictionary<int, int>& effects);
std::string CompletionLines(int relic); // what a complete one gives
} // namespace RelicEffects
