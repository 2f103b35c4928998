// The buttons of an item's details by topic. Each operation makes the buttons of its topic; for other kinds it gives
// none. They stand in DetailButtons_Item.cpp and its like, what they share in DetailButton_Base.cpp.
#pragma once

#include "ui/items/detail/DetailButton_Base.h"

using MadeDetailButton = std::unique_ptr<DetailButton_Base>;

MadeDetailButton MakeItemButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel); // wear, use, look at
MadeDetailButton MakeDealButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel); // shop, storage, market
MadeDetailButton MakeDiscardButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel);
MadeDetailButton MakeEnhanceButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel);
MadeDetailButton MakeWindowButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel); // goes on elsewhere

// One whose name and look stay the same.
class NamedDetailButton : public DetailButton_Base {
public:
    NamedDetailButton(const Ref<ItemDetailCon_Base>& panel, const char* name, const char* sprite = "UI_Btn2")
        : DetailButton_Base(panel), name(name), sprite(sprite) {}
    std::string GetBtnName() override;
    std::string GetBtnSpriteName() override { return sprite; }
    bool IsActive(bool) override { return true; }

private:
    const char *name, *sprite;
};

// Sets of the collection want such items.
bool IsCollected(const _TextData_ItemInfo_New& row);
// Alchemy, a change of class and the market hold on to items while they are open.
bool IsItemHeldByWindow(bool tells = false);
