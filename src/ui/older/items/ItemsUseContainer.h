// Asks how many items of a stack to use with one request. It opens only when there is a choice: as many as find room,
// and as what they give can still grow.
#pragma once

#include "engine/Component.h"

class InputField;
class ItemIcon;
class Slider;
class _TextData_ItemInfo_New;

class ItemsUseContainer : public Component {
public:
    bool SetItem(int _ItemIndex, uint64_t _ItemUnique); // false: use one at once
    // Keeps the count in its limits and shows it. Where the player moves the slider himself, it stays (false).
    void SetData(bool _bSlider);
    void AddItem(int _Count);
    void MaxItem();
    void SetItemCount(); // as typed
    void SliderChange();
    void ConfirmButton();
    void CloseButton();

    Ref<ItemIcon> Item;
    Ref<Slider> ItemCountSlider; // from one to the whole stack
    Ref<InputField> ItemCountField;
    int ItemIndex = 0;
    uint64_t ItemUnique = 0;
    int ItemCount = 0;    // chosen
    int ItemMaxCount = 0; // can be used at once
    int ItemAllCount = 0; // are in the stack

    ItemsUseContainer() : Component(Steps::None) {}

private:
    int Most(const _TextData_ItemInfo_New& row) const;
    int MostBySums(const _TextData_ItemInfo_New& row) const;
    int MostPackages(int package, int room) const;
    int MostDraws(int group, int room) const;
    void MoveSlider(int count);
};
