// Asks the player for a line of text that other members of the clan can read. The length is limited to what can be
// sent.
#pragma once

#include "ui/framework/Delegates.h"

void AskForWords(Delegate_ConfirmReceive_Input3 answer, const std::string& title, const std::string& placeholder);
