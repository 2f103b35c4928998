// Tables that are not written yet stay empty; a written one takes the place of its entry here.
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_AttackTime.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_QuestInfo.h"

#include "engine/NotBuilt.h"

template <typename Table>
static Table& Empty() {
    static Table table;
    return table;
}

[[gnu::weak]] TextData_NPCShopInfo& TextDataHolder::GetTextData_NPCShopInfo() {
    return Empty<TextData_NPCShopInfo>();
}
[[gnu::weak]] TextData_CastleInfo_New& TextDataHolder::GetTextData_CastleInfo_New() {
    return Empty<TextData_CastleInfo_New>();
}
[[gnu::weak]] TextData_AttackInfo& TextDataHolder::GetTextData_AttackInfo() {
    return Empty<TextData_AttackInfo>();
}
[[gnu::weak]] TextData_AttackTime& TextDataHolder::GetTextData_AttackTime() {
    return Empty<TextData_AttackTime>();
}
[[gnu::weak]] TextData_MapaeInfo& TextDataHolder::GetTextData_MapaeInfo() {
    return Empty<TextData_MapaeInfo>();
}
[[gnu::weak]] float TextData_AttackTime::GetAttackTiming(int, CharacterType, int, int) const {
    NotBuilt("TextData_AttackTime::GetAttackTiming");
    return 0.5f;
}
[[gnu::weak]] float _TextData_NPCShopInfo_New::GetNpcShop_PriceWithTax() const {
    NotBuilt("_TextData_NPCShopInfo_New::GetNpcShop_PriceWithTax");
    return {};
}
[[gnu::weak]] enum_CostType TextData_NPCShopInfo::GetCostType(int) {
    NotBuilt("TextData_NPCShopInfo::GetCostType");
    return {};
}

[[gnu::weak]] std::string TextData_QuestInfo::GetQuestTypeName(int) {
    NotBuilt("TextData_QuestInfo::GetQuestTypeName");
    return {};
}
[[gnu::weak]] bool _TextData_QuestInfo_New::IsNeedActivityAutoFight() const {
    NotBuilt("_TextData_QuestInfo_New::IsNeedActivityAutoFight");
    return {};
}
