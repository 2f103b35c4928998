// Pages outside of the game, whose addresses come with the version check.
#pragma once

#include <string>

// Says so when there is none yet, with its name where the player couldn't tell what is meant.
void OpenOutsidePage(const std::string& address, const std::string& name = "");
