// Tables that are not written yet stay empty; a written one takes the place of its entry here.
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMarkColorInfo.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_AttackTime.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/growth/TextData_AwakeningInfo.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_MapaeCollectionInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "tables/world/TextData_WarpInfo.h"

#include "engine/NotBuilt.h"

template <typename Table>
static Table& Empty() {
    static Table table;
    return table;
}

[[gnu::weak]] TextData_SpecialDungeonInfo& TextDataHolder::GetTextData_SpecialDungeonInfo() {
    return Empty<TextData_SpecialDungeonInfo>();
}
[[gnu::weak]] TextData_EightStoneInfo& TextDataHolder::GetTextData_EightStoneInfo() {
    return Empty<TextData_EightStoneInfo>();
}
[[gnu::weak]] TextData_ZodiacStoneInfo& TextDataHolder::GetTextData_ZodiacStoneInfo() {
    return Empty<TextData_ZodiacStoneInfo>();
}
[[gnu::weak]] bool TextData_SinSuInfo::IsRedrawRank(int) const {
    NotBuilt("TextData_SinSuInfo::IsRedrawRank");
    return {};
}
[[gnu::weak]] bool TextData_TransformInfo::IsRedrawRank(int) const {
    NotBuilt("TextData_TransformInfo::IsRedrawRank");
    return {};
}
[[gnu::weak]] TextData_MapaeInfo& TextDataHolder::GetTextData_MapaeInfo() {
    return Empty<TextData_MapaeInfo>();
}
[[gnu::weak]] TextData_SinSuInfo& TextDataHolder::GetTextData_SinSuInfo() {
    return Empty<TextData_SinSuInfo>();
}
[[gnu::weak]] TextData_TransformInfo& TextDataHolder::GetTextData_TransformInfo() {
    return Empty<TextData_TransformInfo>();
}
[[gnu::weak]] int TextData_TransformInfo::GetPcInfoIndex(int, PCSex) const {
    NotBuilt("TextData_TransformInfo::GetPcInfoIndex");
    return {};
}
[[gnu::weak]] TextData_AwakeTrans& TextDataHolder::GetTextData_AwakeTrans() {
    return Empty<TextData_AwakeTrans>();
}
[[gnu::weak]] TextData_MunpaMarkColorInfo& TextDataHolder::GetTextData_MunpaMarkColorInfo() {
    return Empty<TextData_MunpaMarkColorInfo>();
}
[[gnu::weak]] TextData_BossRaidInfo& TextDataHolder::GetTextData_BossRaidInfo() {
    return Empty<TextData_BossRaidInfo>();
}
[[gnu::weak]] TextData_MapaeCollectionInfo& TextDataHolder::GetTextData_MapaeCollectionInfo() {
    return Empty<TextData_MapaeCollectionInfo>();
}
[[gnu::weak]] TextData_Request& TextDataHolder::GetTextData_Request() {
    return Empty<TextData_Request>();
}
[[gnu::weak]] TextData_AwakeningInfo& TextDataHolder::GetTextData_AwakeningInfo() {
    return Empty<TextData_AwakeningInfo>();
}
[[gnu::weak]] Dictionary<int, int> TextData_AwakeningInfo::GetAwakenStat(int, int, int) const {
    NotBuilt("TextData_AwakeningInfo::GetAwakenStat");
    return {};
}
[[gnu::weak]] TextData_MunpaMission& TextDataHolder::GetTextData_MunpaMission() {
    return Empty<TextData_MunpaMission>();
}
