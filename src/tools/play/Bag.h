// Wears and uses things of the bag as a player does: he opens it, presses the thing and then the button in its details.
// Each call does one press.
#pragma once

class ItemLiveData_New;

namespace Bag {
std::shared_ptr<ItemLiveData_New> Stronger(); // something that is stronger than what he wears; null if there is nothing
std::shared_ptr<ItemLiveData_New> Held(int kind); // a thing of that kind; null if he has none
void PressNext(const ItemLiveData_New& thing);    // the next press on the way to wearing or using it
} // namespace Bag
