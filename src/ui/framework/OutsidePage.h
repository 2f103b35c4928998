// Pages outside of the game, whose addresses come with the version check.
#pragma once

#include <string>

void OpenOutsidePage(const std::string& address); // says so when there is none yet
