// How many of a stack the player can use with one request. Whether he is asked for the number, and by which dialog,
// ItemActions::AsksHowMany decides for both bags. How many he can choose there, each bag decides by a rule of its own.
#pragma once

class ItemLiveData_New;

// As many as find room in the bag, and as don't exceed a limit, such as that of coins.
int UsesInOlderBag(const ItemLiveData_New& stack);
// Whether what so many packages or boxes bring finds room; if not, the player is told. True for all other items.
bool CheckItemUseInventoryCnt(const ItemLiveData_New& stack, int _Count);
// Of boxes with gems, as many as there is room for their gems, but at least one; of others the whole stack.
int UsesInNewerBag(const ItemLiveData_New& stack);
// The number that all dialogs offer him first: one. most: how many he can use.
int UsesOfferedFirst(int most);

// How many places of the bag the contents of so many packages take, with what they hold for the player's class.
int PlacesForPackages(int package, int count);
