// Names of relics and their parts, and the stats that restored parts give.
#pragma once

#include "engine/Containers.h"

class _TextData_RelicPartsInfo;

namespace RelicEffects {
constexpr double Certain = 1'000'000; // the chances in the tables of relics are parts of it
std::string NameOf(int relic);        // empty for an unknown relic
std::string NameOf(const _TextData_RelicPartsInfo& part);
using Stats = List<std::pair<int, int>>; // each stat with its value
// How many different outcomes the part can have when it is restored.
int OutcomesOf(const _TextData_RelicPartsInfo& part);
Stats StatsOf(const _TextData_RelicPartsInfo& part, int outcome); // outcome: from 1
// What completing the relic gives besides. Only the relic's last part has such stats.
Stats StatsOfCompletion(const _TextData_RelicPartsInfo& part);
// Whether the part's last outcome is its best, after which nothing better can be drawn. Otherwise all are equally good.
bool HasBest(const _TextData_RelicPartsInfo& part);
// Whether no other outcome is better than this one of the part; outcome: 0 if the part isn't restored.
bool IsAtItsBest(const _TextData_RelicPartsInfo& part, int outcome);
// "낮은 효과가 나올 확률 : 60%". outcome: from 1. Empty for a part that has only one outcome.
std::string OutcomeTitle(const _TextData_RelicPartsInfo& part, int outcome);
// The part belongs to the relic of an event that is over, so it can't be restored any more.
bool HasEnded(const _TextData_RelicPartsInfo& part);
// How many diamonds it costs, besides the material, to restore a part again; 0 if it isn't restored yet.
int DiamondsFor(const _TextData_RelicPartsInfo& part);
// The diamonds that the player has, and those that he needs; empty if he needs none.
std::string DiamondsLine(const _TextData_RelicPartsInfo& part);
void Add(Dictionary<int, int>& effects, int stat, int value);
// Adds the stats of all restored parts of this relic.
void AddRelic(Dictionary<int, int>& effects, int relic);
// The stats of all restored parts of all relics, and those for completing a relic.
Dictionary<int, int> OfAll();
// Whether the last part of the relic is restored.
bool IsComplete(int relic);
// Whether the parts of this relic can be brought to a climax once the relic is complete.
bool HasClimax(int relic);
// The stats as text, such as "공격력 + 5", a line each.
std::string Lines(const Dictionary<int, int>& effects);
std::string CompletionLines(int relic); // the stats for completing this relic, a line each
} // namespace RelicEffects
