// Times as on a clock face. The hours of a longer time count as minutes: an hour and a half is "90:00".
#pragma once

#include "engine/Standard.h"

std::string MinutesAndSeconds(double seconds);
// Seconds as cool-downs show them: whole ones, and tenths within the last.
std::string CoolSeconds(float seconds);
