// The buttons of an item's details, by topic. Each function makes the buttons of one topic, and returns null for all
// other kinds. The functions are in DetailButtons_Item.cpp and its neighbours, what they share is in
// DetailButton_Base.cpp.
#pragma once

#include "ui/items/detail/DetailButton_Base.h"

using MadeDetailButton = std::unique_ptr<DetailButton_Base>;

MadeDetailButton MakeItemButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel); // wear, use, look at
MadeDetailButton MakeDealButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel); // shop, storage, market
MadeDetailButton MakeDiscardButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel);
MadeDetailButton MakeEnhanceButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel);
MadeDetailButton MakeWindowButton(enum_DetailButton kind, const Ref<ItemDetailCon_Base>& panel); // opens another window

// A button whose name and picture never change.
class NamedDetailButton : public DetailButton_Base {
public:
    NamedDetailButton(const Ref<ItemDetailCon_Base>& panel, const char* name, const char* sprite = "UI_Btn2")
        : DetailButton_Base(panel), name(name), sprite(sprite) {}
    std::string GetBtnName() override;
    std::string GetBtnSpriteName() override { return sprite; }
    State Judge(bool) override { return Usable; }

private:
    const char *name, *sprite;
};

// True if a set of the collection contains such an item.
bool IsCollected(const _TextData_ItemInfo_New& row);
// True if the window of making things has a place for it.
bool IsMadeByPlayers(const _TextData_ItemInfo_New& row);
// True if a window such as alchemy, class change or market is using items, so that these can't be changed now.
bool IsItemHeldByWindow(bool tells = false);
