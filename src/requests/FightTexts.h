// Sets what the player says after fights. The switches (FightWords) tell which texts are said. False while the answer
// to an earlier change is missing.
#pragma once

#include <cstdint>
#include <string>

bool SendFightWords(uint32_t switches, const std::string& win, const std::string& lose, const std::string& mockery);
