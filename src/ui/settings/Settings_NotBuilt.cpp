// Badges that are not written yet; a written one takes the place of its entry here.
#include "ui/settings/BadgeManager_New.h"
#include "ui/settings/BaseScreenKeyGuide.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BadgeManager_New::Change_InventoryItem(uint64_t, bool, bool) {
    NotBuilt("BadgeManager_New::Change_InventoryItem");
}
[[gnu::weak]] void BadgeManager_New::Change_InventoryItem_All() {
    NotBuilt("BadgeManager_New::Change_InventoryItem_All");
}
[[gnu::weak]] void BadgeManager_New::On_Mission_Reward(const List<int>&, bool) {
    NotBuilt("BadgeManager_New::On_Mission_Reward");
}
[[gnu::weak]] void BadgeManager_New::Update_Munpa(int, bool) {
    NotBuilt("BadgeManager_New::Update_Munpa");
}
[[gnu::weak]] void BadgeManager_New::Update_Book_Monster(int) {
    NotBuilt("BadgeManager_New::Update_Book_Monster");
}
[[gnu::weak]] void BadgeManager_New::SetMenuBadge(int, bool) {
    NotBuilt("BadgeManager_New::SetMenuBadge");
}
[[gnu::weak]] void BadgeManager_New::StartServerSet(uint32_t) {
    NotBuilt("BadgeManager_New::StartServerSet");
}
[[gnu::weak]] void BadgeManager_New::Update_PVPRecord(bool, uint32_t) {
    NotBuilt("BadgeManager_New::Update_PVPRecord");
}
[[gnu::weak]] void BaseScreenKeyGuide::OnMenuActive(bool) {
    NotBuilt("BaseScreenKeyGuide::OnMenuActive");
}
[[gnu::weak]] void BaseScreenKeyGuide::OnMinimapActive(bool) {
    NotBuilt("BaseScreenKeyGuide::OnMinimapActive");
}
[[gnu::weak]] void BadgeManager_New::CheckQuest(QuestType_New, int) {
    NotBuilt("BadgeManager_New::CheckQuest");
}
[[gnu::weak]] void BadgeManager_New::Update_CharInfo() {
    NotBuilt("BadgeManager_New::Update_CharInfo");
}
[[gnu::weak]] void BadgeManager_New::LoginMonsterBook_BadgeCheck(bool) {
    NotBuilt("BadgeManager_New::LoginMonsterBook_BadgeCheck");
}
[[gnu::weak]] void BadgeManager_New::OnOffMeNuIcon(enum_MenuIcon_New, bool) {
    NotBuilt("BadgeManager_New::OnOffMeNuIcon");
}
[[gnu::weak]] void BadgeManager_New::SkillChange(int, int) {
    NotBuilt("BadgeManager_New::SkillChange");
}
[[gnu::weak]] void BadgeManager_New::CheckQuest(QuestType_New) {
    NotBuilt("BadgeManager_New::CheckQuest");
}
[[gnu::weak]] void BadgeManager_New::SetDogamBadge() {
    NotBuilt("BadgeManager_New::SetDogamBadge");
}
[[gnu::weak]] void BadgeManager_New::SetDogamRegisterable_Item() {
    NotBuilt("BadgeManager_New::SetDogamRegisterable_Item");
}
[[gnu::weak]] void BadgeManager_New::SetSuJibRegisterable_Item() {
    NotBuilt("BadgeManager_New::SetSuJibRegisterable_Item");
}
[[gnu::weak]] void BadgeManager_New::SetRecordRegisterable() {
    NotBuilt("BadgeManager_New::SetRecordRegisterable");
}
[[gnu::weak]] void BadgeManager_New::Reward_Suho(int, bool) {
    NotBuilt("BadgeManager_New::Reward_Suho");
}
[[gnu::weak]] void BadgeManager_New::TransformList_Update(int, bool) {
    NotBuilt("BadgeManager_New::TransformList_Update");
}
[[gnu::weak]] void BaseScreenKeyGuide::SetQuickWarpEnable(bool) {
    NotBuilt("BaseScreenKeyGuide::SetQuickWarpEnable");
}
[[gnu::weak]] void BadgeManager_New::Update_Chat(bool, int) {
    NotBuilt("BadgeManager_New::Update_Chat");
}
[[gnu::weak]] void BadgeManager_New::Update_Chat_Off(const Dictionary<enum_ChatType, bool>&) {
    NotBuilt("BadgeManager_New::Update_Chat_Off");
}
[[gnu::weak]] void BadgeManager_New::Update_Friend() {
    NotBuilt("BadgeManager_New::Update_Friend");
}
[[gnu::weak]] bool BaseScreenKeyGuide::GetKeyGuideEnable() {
    NotBuilt("BaseScreenKeyGuide::GetKeyGuideEnable");
    return true;
}
[[gnu::weak]] void BaseScreenKeyGuide::SetKeyGuideEnable(bool) {
    NotBuilt("BaseScreenKeyGuide::SetKeyGuideEnable");
}
[[gnu::weak]] void BadgeManager_New::ClearList_SkillBadge(const List<int>&) {
    NotBuilt("BadgeManager_New::ClearList_SkillBadge");
}
[[gnu::weak]] void BadgeManager_New::ClearList_SkillBadge() {
    NotBuilt("BadgeManager_New::ClearList_SkillBadge");
}
[[gnu::weak]] void BadgeManager_New::Update_Mail(int, bool, bool) {
    NotBuilt("BadgeManager_New::Update_Mail");
}
