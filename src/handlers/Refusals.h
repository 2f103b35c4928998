// What the server says to what was asked: 0, or the code of a refusal.
//
//     if (TellIfRefused(packet.iResult)) return;
#pragma once

bool TellIfRefused(int result);         // true for a refusal; the player hears why
bool TellIfRefusedWithText(int result); // the same, but of a code without a text he hears nothing
void TellRefusal(int result);           // of what is known to be one
