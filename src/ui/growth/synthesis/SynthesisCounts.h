// How likely a synthesis brings a better grade. Failed ones count towards a certain success; the window of their kind
// shows how far they have come.
#pragma once

#include <string>

void SynthesisFullstackUpdate(int iType); // of a RewardType, when the server has told the counts anew
std::string RiseChanceText();             // of zodiac stones and emblems: "등급 상승 확률 33%"
