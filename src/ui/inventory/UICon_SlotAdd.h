// Here the player buys more places for items with diamonds, in the inventory or in the storage. The window closes when
// the server has answered.
#pragma once

#include "ui/framework/UICon.h"

class Image;
class Slider;
class Text;

class UICon_SlotAdd : public UICon {
public:
    // type: a CP_Increace_Inventory::Where
    static void Offer(int type); // opens the window; if there can't be more places, a message says so instead
    void Open() override {}      // does nothing: Open(type) fills and shows the window
    void Open(int type);

    // --- Presses
    void SlotAddSliderValueChange();
    void ClickSlotValue(int i); // moves the slider by so many bundles
    void AddPlaces(int count);
    void ClickMax();
    void ClickBuySlotAdd();

    int GetCost() const; // diamonds

    Ref<Slider> _Slider_Slot;            // its value is the number of places that the player wants
    Ref<Image> Button_Less, Button_More; // beside the slider
    Ref<Image> _Image_Buy;
    Ref<Text> _Text_CurSlot, _Text_WantSlot, _Text_SlotAddCost, Text_MainInfo;

private:
    int Wanted() const;           // how many places the player wants in all
    std::string WhyNot() const;   // why the places can't be bought; empty if they can
    std::string MostText() const; // says how many places there can be

    int _type = 0;    // a CP_Increace_Inventory::Where
    int MAXVALUE = 0; // how many places there can be
    int CurCount = 0; // how many places there are
};
