// Gear that the screen offers to put on.
#pragma once

class ItemLiveData_New;

void WearOffered(const ItemLiveData_New& gear); // asks first when sets give less with it
