// The title above a player's name (PC_Plate.cpp).
#pragma once

class PC;

void SetTitle(PC& player, int title); // title: its number, as GameNames::GetMyungho knows it; 0 none
