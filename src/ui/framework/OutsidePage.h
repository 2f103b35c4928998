// Opens web pages of the game, whose addresses the server sends with the version check.
#pragma once

#include <string>

// If the address is empty, tells the player that the page isn't available yet. `name` is added to that message.
void OpenOutsidePage(const std::string& address, const std::string& name = "");
