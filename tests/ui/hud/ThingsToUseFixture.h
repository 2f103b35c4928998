// The base of tests of skills and items on the main screen that can be used.
#pragma once

#include "ui/ScreenTest.h"

#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"

class ThingsToUseFixture : public ScreenTest {
protected:
    std::shared_ptr<ItemLiveData_New> Give(uint64_t unique, int index, int count = 1) {
        auto item = std::make_shared<ItemLiveData_New>();
        item->unique = unique;
        item->index = index;
        item->qtx = count;
        Game().inventoryItems_New.Set(unique, item);
        return item;
    }
    // A skill of one level, which can be used again after 4 seconds.
    _TextData_SKillInfo_New& SkillRow(int index) {
        _TextData_SKillInfo_New& row = skillRows.emplace_back();
        row.iSkill_Index = index;
        row.iSkill_Level = 1;
        row.Skill_Own_CoolTime = 4000;
        TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
        skills.m_dicTextData_SKillInfo_New.Set(index, {{1, &row}});
        skills.m_dicTextData_SKillInfo_FirstLevel.Set(index, 1);
        return row;
    }
    std::shared_ptr<QuickSlot_Info> Put(int place, int content, int index, uint64_t item = 0) {
        auto info = std::make_shared<QuickSlot_Info>();
        info->iType = content;
        info->iIndex = index;
        info->dwItem_Unique = item;
        Game().quickSlotItem.Set(place, info);
        return info;
    }
    _TextData_ItemInfo_New& Row(int index, ItemDetailType kind) {
        _TextData_ItemInfo_New& row = rows.emplace_back();
        row.iItem_Index = index;
        row.iItem_DetailType = static_cast<int>(kind);
        row.strItem_Sprite = "ITEM" + std::to_string(index);
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(index, &row);
        return row;
    }

    std::deque<_TextData_ItemInfo_New> rows;
    std::deque<_TextData_SKillInfo_New> skillRows;
};
