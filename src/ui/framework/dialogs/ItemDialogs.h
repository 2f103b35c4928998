// Windows about one item: its details, and what is asked before it is used, sold or exchanged.
#pragma once

#include "ui/framework/Delegates.h"

class ItemLiveData_New;
class _TextData_ItemInfo_New;
enum class enum_UICon_Item_DetailOpenType : int32_t;

class ItemDialogs {
public:
    // --- Details (ItemDialogs_Details.cpp)
    void UIOpen_DetailItem(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New,
                           enum_UICon_Item_DetailOpenType type);
    void UIOpen_DetailItem(int index, bool bBoundType, int Up, enum_UICon_Item_DetailOpenType type);
    void UIOpen_AlchemyDetailItem_Index(int index, bool boundType, enum_UICon_Item_DetailOpenType type);
    void UIOpen_AlchemyDetailItem_liveData(const std::shared_ptr<ItemLiveData_New>& liveData,
                                           enum_UICon_Item_DetailOpenType type);
    void UIOpen_EmblemDetailItem_liveData(const std::shared_ptr<ItemLiveData_New>& liveData,
                                          enum_UICon_Item_DetailOpenType type);
    void Confirm_ScrapAttainItem(const _TextData_ItemInfo_New& item); // what taking it apart may yield

    // --- Questions (ItemDialogs.cpp)
    void Confirm_Win_Exchange(Delegate_Confirm_Win_Exchange dele, uint32_t ProcessProductID,
                              const std::shared_ptr<ItemLiveData_New>& livedata, const std::string& var,
                              const std::string& title, const std::string& leftBtn, const std::string& rightBtn,
                              bool bIsOnMoneyIcon, const std::string& strAfterMoneyIcon);
    void Confirm_Win_ItemCheck(Delegate_Confirm_Win_ItemCheck dele, const std::shared_ptr<ItemLiveData_New>& livedata,
                               int64_t Qtx, const std::string& var, const std::string& title,
                               const std::string& leftBtn, const std::string& rightBtn, bool isScrap);
    void Confirm_Win_ItemCheck_IncludeCheckBox(Delegate_Confirm_Win_ItemCheck_IncludeCheck dele,
                                               const std::shared_ptr<ItemLiveData_New>& livedata, int Qtx,
                                               const std::string& var, const std::string& title,
                                               const std::string& leftBtn, const std::string& rightBtn,
                                               const std::string& checkText, bool bCheck);
    void Confirm_ItemUse_Qtx(const std::shared_ptr<ItemLiveData_New>& liveData_New);
};
