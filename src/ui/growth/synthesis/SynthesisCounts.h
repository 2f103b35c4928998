// How likely a synthesis brings a better grade. Failed ones count towards a certain success; the window of their kind
// shows how far they have come.
#pragma once

#include <string>

enum class RewardType : int32_t;

void SynthesisFullstackUpdate(RewardType kind); // when the server has told the counts anew
float PartOfAll(int count, int needed);         // 1 when there are enough
std::string RiseChanceText();                   // of zodiac stones and emblems: "등급 상승 확률 33%"
