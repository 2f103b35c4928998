// Operations of the quest windows that are not written yet; a written one takes the place of its entry here.
#include "ui/quests/Npc_Reserch.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/UICon_Mission.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/quests/UICon_Request.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void QuestTapCon::Delete_ReserchCon(uint32_t) {
    NotBuilt("QuestTapCon::Delete_ReserchCon");
}
[[gnu::weak]] void UICon_Quest::UpdateArchiveUI() {
    NotBuilt("UICon_Quest::UpdateArchiveUI");
}
[[gnu::weak]] void UICon_Quest::AllReceiveResult(std::span<const uint32_t>, int,
                                                 const Dictionary<enum_CostType, uint32_t>&, int64_t) {
    NotBuilt("UICon_Quest::AllReceiveResult");
}
[[gnu::weak]] void UICon_Mission::UpdateUI(bool, bool) {
    NotBuilt("UICon_Mission::UpdateUI");
}
[[gnu::weak]] void UICon_Mission::RewardAll_Result(int, std::span<const int>, std::span<const int>,
                                                   std::span<const int>, bool) {
    NotBuilt("UICon_Mission::RewardAll_Result");
}
[[gnu::weak]] void QuestTapCon::Update_Reserch_Distance() {
    NotBuilt("QuestTapCon::Update_Reserch_Distance");
}
[[gnu::weak]] void QuestTapCon::Reserch_AttackerCheck() {
    NotBuilt("QuestTapCon::Reserch_AttackerCheck");
}
[[gnu::weak]] void QuestTapCon::Reserch_TargetCheck() {
    NotBuilt("QuestTapCon::Reserch_TargetCheck");
}
[[gnu::weak]] void Npc_Reserch::SetSearch() {
    NotBuilt("Npc_Reserch::SetSearch");
}
[[gnu::weak]] void UICon_Request::Request_To_Server_AllRequestData(bool) {
    NotBuilt("UICon_Request::Request_To_Server_AllRequestData");
}
[[gnu::weak]] void QuestTapCon::Update_Request() {
    NotBuilt("QuestTapCon::Update_Request");
}
[[gnu::weak]] void QuestTapCon::Update_PartyDungeonTab() {
    NotBuilt("QuestTapCon::Update_PartyDungeonTab");
}
[[gnu::weak]] void QuestTapCon::Update_DaliyDungeonTab() {
    NotBuilt("QuestTapCon::Update_DaliyDungeonTab");
}
[[gnu::weak]] void QuestTapCon::Update_BangpaRaid() {
    NotBuilt("QuestTapCon::Update_BangpaRaid");
}
[[gnu::weak]] void QuestTapCon::Update_MunpaQuest() {
    NotBuilt("QuestTapCon::Update_MunpaQuest");
}
[[gnu::weak]] void QuestTapCon::SetTargetHuntView() {
    NotBuilt("QuestTapCon::SetTargetHuntView");
}
[[gnu::weak]] void UICon_Request::ClickRequestWarp(int) {
    NotBuilt("UICon_Request::ClickRequestWarp");
}
