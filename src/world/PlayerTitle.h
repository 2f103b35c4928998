// The title above a player's name.
#pragma once

class PC;

void SetTitle(PC& player, int title); // title: its number, as GameNames::GetMyungho knows it; 0 none
