#include "ui/quests/GearGoals.h"

#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemMakeInfo.h"

bool IsMark(int item) {
    for (const auto& [index, recipe] : TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New)
        if (recipe->iMakeItem_Type == recipe->Weapons && !recipe->dic_MakeItemList.Empty() &&
            recipe->dic_MakeItemList.First().Contains(item)) // the mark comes first, before stones and the like
            return true;
    return false;
}
