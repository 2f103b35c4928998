// Times as on a clock face. The hours of a longer time count as minutes: an hour and a half is "90:00".
#pragma once

#include "engine/Standard.h"

std::string MinutesAndSeconds(double seconds);
// Seconds as cool-downs show them: whole ones, and tenths within the last.
std::string CoolSeconds(float seconds);
// What is left of an item's life, in the units of the game's texts: "45초", "2분 5초", "3시간". Empty for a day and
// more, which is also what an end that has passed leaves.
std::string RestOfLife(uint32_t seconds);
// By the text for its largest unit, whose keys these are: from a day on, from an hour on, and below.
std::string TimeInWords(double seconds, const char* days, const char* hours, const char* minutes);
