// Names of relics and their parts, and the stats that restored parts give.
#pragma once

#include "protocol/Relics.h"

class _TextData_RelicPartsInfo;

namespace RelicEffects {
constexpr double Certain = 1'000'000; // the chances in the tables of relics are parts of it
std::string NameOf(int relic);        // empty for an unknown relic
std::string NameOf(const _TextData_RelicPartsInfo& part);
// What PartOfRelic says of a part; outcome: 0 if it isn't restored.
int OutcomesOf(const _TextData_RelicPartsInfo& part);
bool HasBest(const _TextData_RelicPartsInfo& part);
bool IsAtItsBest(const _TextData_RelicPartsInfo& part, int outcome);
RelicGains StatsOf(const _TextData_RelicPartsInfo& part, int outcome); // outcome: from 1
// What completing the relic gives besides. Only the relic's last part has such stats.
RelicGains StatsOfCompletion(const _TextData_RelicPartsInfo& part);
// "낮은 효과가 나올 확률 : 60%". outcome: from 1. Empty for a part that has only one outcome.
std::string OutcomeTitle(const _TextData_RelicPartsInfo& part, int outcome);
std::string WordsBeforeChance(int outcome); // of a part whose outcome is a matter of chance; outcome: from 1
// The text that tells why nobody like the player can restore the part now; null if he could, see Relics.h.
const char* WhyClosed(const _TextData_RelicPartsInfo& part);
// How many diamonds it costs, besides the material, to restore a part again; 0 if it isn't restored yet.
int DiamondsFor(const _TextData_RelicPartsInfo& part);
bool HasDiamondsFor(const _TextData_RelicPartsInfo& part);
// The diamonds that the player has, and those that he needs; empty if he needs none.
std::string DiamondsLine(const _TextData_RelicPartsInfo& part);
RelicStats Of(int relic); // what this relic gives the player, and what it would give as a whole
void Add(Dictionary<int, int>& effects, const RelicGains& gains);
// The stats of all restored parts of all relics, and those for completing a relic, but none of their climaxes.
Dictionary<int, int> OfAll();
// Whether the last part of the relic is restored.
bool IsComplete(int relic);
// Whether the parts of this relic can be brought to a climax once the relic is complete.
bool HasClimax(int relic);
// The stats as text, such as "공격력 + 5", a line each.
std::string Lines(const Dictionary<int, int>& effects);
std::string CompletionLines(int relic); // the stats for completing this relic, a line each
} // namespace RelicEffects
