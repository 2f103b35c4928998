// Shows how much a part of the game, such as gems, adds to the player's power. The label is then updated automatically
// for as long as it exists.
//
//     ShowContentsPower(Text_Power, PowerOf::Gems);
#pragma once

#include "engine/Ref.h"
#include "game/player/PowerParts.h"

class Text;

void ShowContentsPower(const Ref<Text>& label, int part);
