// Tells the player why the server has refused a request. A result of 0 means that it was accepted.
//
//     if (TellIfRefused(packet.iResult)) return;
//
// TellRefusal, which windows use, too, also tells it in other words than those of the code.
#pragma once

#include "tables/TextData_ErrorMsg.h"

bool TellIfRefused(int result);         // true: the request was refused, and the player is told why
bool TellIfRefusedWithText(int result); // the same, but if there is no text for the code, the player is told nothing
