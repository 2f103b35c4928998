// Asks for a line that others of a clan read. The field takes no more than reaches them.
#pragma once

#include "ui/framework/Delegates.h"

void AskForWords(Delegate_ConfirmReceive_Input3 answer, const std::string& title, const std::string& placeholder);
