// Wears and uses things of the bag as a player does: he opens it, presses the thing and then the button in its details.
// Each call does one press.
#pragma once

class ItemLiveData_New;
enum class ItemDetailType : int32_t;

namespace Bag {
std::shared_ptr<ItemLiveData_New> Stronger(); // something that is stronger than what he wears; null if there is nothing
std::shared_ptr<ItemLiveData_New> Held(int kind); // a thing of that kind; null if he has none
// A potion that can take the place of the chosen one, once that is used up; else null.
std::shared_ptr<ItemLiveData_New> OtherPotion(int chosen, ItemDetailType kind);

void Press(const ItemLiveData_New& thing);     // in the bag, which is opened first
void PressNext(const ItemLiveData_New& thing); // the next press on the way to wearing or using it
// The next press on the way to having the potion on its button of the main screen, which is named as in scripts.
void PutOnButton(const ItemLiveData_New& potion, const std::string& button);
} // namespace Bag
