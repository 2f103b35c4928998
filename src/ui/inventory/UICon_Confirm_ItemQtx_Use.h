// Asks how many pieces of an item to use at once, and uses them.
#pragma once

#include "ui/framework/DialogWindow.h"

class ItemIcon_New;
class ItemLiveData_New;
class Slider_Animation;
class Text;

class UICon_Confirm_ItemQtx_Use : public DialogWindow {
public:
    using UICon::Open;
    void Open(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New);

    // --- Presses
    void ClickPlus(int Num);
    void ClickMax();
    void Request_ItemUse();
    void Event_SliderValueChanged(float Value);

    Ref<Slider_Animation> _slider_Animation;
    List<Ref<SceneObject>> Buttons_More; // the buttons for +10 and +100; hidden if there are fewer items
    Ref<ItemIcon_New> _ItemIcon_New;
    Ref<Text> Text_CurValue, Text_ItemName, Text_ItemGrade;

protected:
    void Created() override;

private:
    int Usable() const; // how many the player can use; -1 if the item is gone

    int iCurValue = 1;
    uint64_t _ulItemUnique = 0;
};
