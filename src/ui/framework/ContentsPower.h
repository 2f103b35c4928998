// What each part of the game adds to the player's power. A label that shows one follows it for as long as it lives, so
// that no window has to think of it.
//
//     ShowContentsPower(Text_Power, PowerOf::Gems);
#pragma once

#include "engine/Ref.h"
#include "game/player/PowerParts.h"

class Text;

void ShowContentsPower(const Ref<Text>& label, int part);
// The server has told new values.
void RefreshContentsPower();
