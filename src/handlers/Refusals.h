// Tells the player why the server has refused a request. A result of 0 means that it was accepted.
//
//     if (TellIfRefused(packet.iResult)) return;
#pragma once

bool TellIfRefused(int result);         // true: the request was refused, and the player is told why
bool TellIfRefusedWithText(int result); // the same, but if there is no text for the code, the player is told nothing
void TellRefusal(int result);           // tells the player why; call it only with the code of a refusal
