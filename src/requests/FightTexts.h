// Asks the server to say these words after fights, as far as the switches (FightWords) let it. False while others are
// being changed.
#pragma once

#include <cstdint>
#include <string>

bool SendFightWords(uint32_t switches, const std::string& win, const std::string& lose, const std::string& monkey);
