// Things that are used without a press, such as the potions of a hunt. The player may press whatever he likes
// meanwhile: the input isn't locked, or now and then a press of his would be lost. Its source is ItemRequests_Use.cpp.
#pragma once

class ItemLiveData_New;

void UseAutomatically(const ItemLiveData_New& item);
