// What of the bag could be worn, and what isn't.
#pragma once

#include "engine/Standard.h"

class ItemLiveData_New;

// Whether equipment lies there that the character can wear now and that is better than what he wears in its place, or
// than nothing. The badge of the inventory tells it.
bool HasSomethingToWear();
// The same, but for what he has taken off himself; null without any.
std::shared_ptr<ItemLiveData_New> GearToOffer();
void RefuseGear(uint64_t unique);
// Neither locked nor worn, in any saved set: it can be given up.
bool IsSpare(const ItemLiveData_New& item);
// True, and told, for a material that the player has locked: nothing uses it up.
bool RefusesLocked(const ItemLiveData_New& material);
// By all its stats, enhancement and quality included, and also with what sets gain or lose by it.
bool IsBetterToWear(const ItemLiveData_New& item, const ItemLiveData_New& than);
// Enhanced as far as that one: what is new looks weak beside what has been worked on for long.
bool IsStrongerAtSameStep(int item, int quality, const ItemLiveData_New& than);
// A weapon of the own class that is better than what he fights with, once it has been enhanced as far.
bool IsWishedWeapon(int item);
