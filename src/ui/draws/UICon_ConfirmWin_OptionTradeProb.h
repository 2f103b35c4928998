// Chances of the options that an item can get in exchange. They depend on the item's kind and grade. Its source is
// OptionProbabilities.cpp.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;
class _TextData_ItemCreationInfo;
class _TextData_ItemInfo_New;

class UICon_ConfirmWin_OptionTradeProb : public UICon {
public:
    using UICon::Open;
    void Open(int itemIndex);                     // itemIndex: in the table of items
    static std::string GetItemType(int equipLoc); // the name of an ItemEquipPos_New; empty for places without options
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<Text> _Text_Title;
    Ref<InfinitScroll> infinitScroll;

private:
    List<const _TextData_ItemCreationInfo*> options;
};
