// How far failed syntheses have brought the player towards a certain reward. The window in which things are joined
// shows these counts.
#pragma once

#include <string>

enum class RewardType : int32_t;

// Shows the counts of this kind that the server has sent, and then forgets them. While the window is closed they wait.
// Called when new ones have come, and when the page that shows them opens.
void SynthesisFullstackUpdate(RewardType kind);
float PartOfAll(int count, int needed); // count as a part of needed; at most 1
std::string RiseChanceText(); // the chance that eight stones and emblems get a better grade: "등급 상승 확률 33%"
