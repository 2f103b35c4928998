// Uses an item without a press by the player, such as a potion while he hunts. The input isn't locked meanwhile, so
// that none of his presses is lost. The source file is ItemRequests_Use.cpp.
#pragma once

class ItemLiveData_New;

void UseAutomatically(const ItemLiveData_New& item);
