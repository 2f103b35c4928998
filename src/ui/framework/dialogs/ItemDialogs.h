// Opens windows about a single item: its details, and questions before it is used, sold or exchanged.
#pragma once

#include "ui/framework/Delegates.h"

class ItemLiveData_New;
class _TextData_ItemInfo_New;
enum class enum_UICon_Item_DetailOpenType : int32_t;

// A question about an item that the player owns or sees.
struct ItemQuestion {
    std::shared_ptr<ItemLiveData_New> Item;
    int64_t Count = 1; // how many of the stack
    std::string Title, Text, No, Yes;
    bool Destroys = false; // the button that agrees is red, and Enter doesn't press it
};

class ItemDialogs {
public:
    // --- Details (ItemDialogs_Details.cpp). type: which buttons they have. upOrCnt: the enhancement step of
    // equipment; how many, for other items
    void UIOpen_DetailItem(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                           enum_UICon_Item_DetailOpenType type);
    void UIOpen_DetailItem(int index, bool bBoundType, int upOrCnt, enum_UICon_Item_DetailOpenType type);
    void UIOpen_EmblemDetailItem_liveData(const std::shared_ptr<ItemLiveData_New>& liveData,
                                          enum_UICon_Item_DetailOpenType type);
    // The same for an item of the goblin jar. The pressed cell is told when the details are open, and moves them to
    // their place there.
    void UIOpen_AlchemyDetailItem_Index(int index, bool boundType, enum_UICon_Item_DetailOpenType type);
    void UIOpen_AlchemyDetailItem_liveData(const std::shared_ptr<ItemLiveData_New>& liveData,
                                           enum_UICon_Item_DetailOpenType type);
    // Shows what taking the item apart may yield (UICon_Confirm_ScrapAttainItem.cpp).
    void Confirm_ScrapAttainItem(const _TextData_ItemInfo_New& item);

    // --- Questions (ItemDialogs.cpp)
    // Asks about a sale on the market. price: what the sale costs, if the player is to pay now.
    void Confirm_Win_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID,
                              const ItemQuestion& question, const std::string& price = "");
    void Confirm_Win_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const ItemQuestion& question);
    // Also shows what it may yield.
    void Confirm_Win_Scrap(Delegate_Confirm_Win_ItemCheck dele, const ItemQuestion& question);
    void Confirm_Win_ItemCheck_IncludeCheckBox(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele,
                                               const ItemQuestion& question, const std::string& checkText, bool bCheck);
    // Asks how many of the stack to use, and uses them.
    void Confirm_ItemUse_Qtx(const std::shared_ptr<ItemLiveData_New>& liveData_New);
};
