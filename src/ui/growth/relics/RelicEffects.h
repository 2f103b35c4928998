// What relics and their parts are called, and the sums of what restored parts give.
#pragma once

#include "engine/Containers.h"

class _TextData_RelicPartsInfo;

namespace RelicEffects {
std::string NameOf(int relic); // empty for an unknown one
std::string NameOf(const _TextData_RelicPartsInfo& part);
using Stats = List<std::pair<int, int>>; // with their values
// How many outcomes a part can have.
int OutcomesOf(const _TextData_RelicPartsInfo& part);
Stats StatsOf(const _TextData_RelicPartsInfo& part, int outcome); // from 1
// "낮은 효과가 나올 확률 : 60%", from 1; empty for a part with a single one.
std::string OutcomeTitle(const _TextData_RelicPartsInfo& part, int outcome);
// Its relic is one of a feast that is over: nothing of it is restored any more.
bool HasEnded(const _TextData_RelicPartsInfo& part);
// Diamonds for another outcome of a restored part, beside its material; 0 for one that isn't restored yet.
int DiamondsFor(const _TextData_RelicPartsInfo& part);
std::string DiamondsLine(const _TextData_RelicPartsInfo& part); // what is held, and the price; empty for none
void Add(Dictionary<int, int>& effects, int stat, int value);
// Every restored part of a relic with its outcome.
void AddRelic(Dictionary<int, int>& effects, int relic);
// The same of all relics, with what the complete ones give besides.
Dictionary<int, int> OfAll();
// Restored to its last part.
bool IsComplete(int relic);
// Complete, its parts can be brought to a climax; not every relic has one.
bool HasClimax(int relic);
// "공격력 + 5", a line each.
std::string Lines(const Dictionary<int, int>& effects);
std::string CompletionLines(int relic); // what a complete one gives
} // namespace RelicEffects
