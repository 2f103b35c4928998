// Buys more places for items, of the inventory or of the storage, with diamonds. The answer's handler closes it.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Slider;
class Text;

class UICon_SlotAdd : public UICon {
public:
    void Open() override {} // not yet: the next one says what is bought, and shows it
    void Open(int type);    // a CP_Increace_Inventory::Where

    // --- Presses
    void SlotAddSliderValueChange();
    void ClickSlotValue(int i); // so many steps up or down
    void ClickBuySlotAdd();

    int GetCost() const; // diamonds

    Ref<Slider> _Slider_Slot; // in steps of several places
    Ref<Image> _Image_Buy;
    Ref<Text> _Text_CurSlot, _Text_WantSlot, _Text_SlotAddCost, Text_MainInfo;

private:
    int Wanted() const;         // places, with those that there are
    std::string WhyNot() const; // they can't be bought; empty when they can

    int _type = -1, MAXVALUE = 0, CurCount = 0; // as given to Open; how many places there can be, and are
};
