// Pages outside of the game, whose addresses come with the version check.
#pragma once

#include <string>

// Says when there is none yet: of what, unless the button stands among its kin.
void OpenOutsidePage(const std::string& address, const std::string& name = "");
