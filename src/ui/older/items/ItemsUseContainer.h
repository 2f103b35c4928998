// Asks how many items of a stack to use with one request. It opens only when the player has a choice. The most is what
// finds room in the bag, and what doesn't exceed a limit, such as that of coins.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class InputField;
class ItemIcon;
class Slider;

class ItemsUseContainer : public Component {
public:
    bool SetItem(int _ItemIndex, uint64_t _ItemUnique); // false: there is no choice, so the caller uses one item
    // Keeps ItemCount within its limits and shows it. _bSlider: moves the slider there; false while the player moves
    // it.
    void SetData(bool _bSlider);
    void AddItem(int _Count); // fewer when negative
    void MaxItem();
    void SetItemCount(); // takes the number that the player has typed
    void SliderChange();
    void ConfirmButton();
    void CloseButton();

    Ref<ItemIcon> Item;
    Ref<Slider> ItemCountSlider; // from one to the whole stack
    Ref<InputField> ItemCountField;
    List<Ref<Image>> Button_Less, Button_More; // those that make the count smaller and larger
    int ItemIndex = 0;
    uint64_t ItemUnique = 0;
    int ItemCount = 0;    // the chosen count
    int ItemMaxCount = 0; // the most that can be used at once
    int ItemAllCount = 0; // how many are in the stack

    ItemsUseContainer() : Component(Steps::None) {}

private:
    void MoveSlider(int count);
};
