// The base of tests of skills and items on the main screen that can be used.
#pragma once

#include "ui/ScreenTest.h"

#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"

#include <deque>

class ThingsToUseFixture : public ScreenTest {
protected:
    // Puts an item into the bag.
    std::shared_ptr<ItemLiveData_New> Give(uint64_t unique, int index, int count = 1) {
        auto item = std::make_shared<ItemLiveData_New>();
        item->unique = unique;
        item->index = index;
        item->qtx = count;
        Game().inventoryItems_New.Set(unique, item);
        return item;
    }
    // A skill of one level, which can be used again after 4 seconds.
    _TextData_SKillInfo_New& AddSkill(int index) {
        _TextData_SKillInfo_New& row = skills.emplace_back();
        row.iSkill_Index = index;
        row.iSkill_Level = 1;
        row.Skill_Own_CoolTime = 4000;
        TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
        table.m_dicTextData_SKillInfo_New.Set(index, {{1, &row}});
        table.m_dicTextData_SKillInfo_FirstLevel.Set(index, 1);
        return row;
    }
    // Puts a skill or an item on a place of the bar.
    std::shared_ptr<QuickSlot_Info> Put(int place, int content, int index, uint64_t item = 0) {
        auto info = std::make_shared<QuickSlot_Info>();
        info->iType = content;
        info->iIndex = index;
        info->dwItem_Unique = item;
        Game().quickSlotItem.Set(place, info);
        return info;
    }
    // Adds such an item to the table of items, not to the bag.
    _TextData_ItemInfo_New& AddItem(int index, ItemDetailType kind) {
        _TextData_ItemInfo_New& row = items.emplace_back();
        row.iItem_Index = index;
        row.iItem_DetailType = static_cast<int>(kind);
        row.strItem_Sprite = "ITEM" + std::to_string(index);
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(index, &row);
        return row;
    }
    static _TextData_ItemInfo_New& Row(int index) {
        return *TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[index];
    }

private:
    std::deque<_TextData_ItemInfo_New> items;
    std::deque<_TextData_SKillInfo_New> skills;
};
