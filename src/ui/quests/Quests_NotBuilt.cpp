// Operations of the quest windows that are not written yet; a written one takes the place of its entry here.
#include "ui/quests/RegionQuestCon.h"
#include "ui/quests/UICon_Request.h"
#include "ui/settings/BadgeManager_New.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Request::Request_To_Server_AllRequestData(bool) {
    NotBuilt("UICon_Request::Request_To_Server_AllRequestData");
}
[[gnu::weak]] void UICon_Request::ClickRequestWarp(int) {
    NotBuilt("UICon_Request::ClickRequestWarp");
}
[[gnu::weak]] void RegionQuestCon::Open() {
    NotBuilt("RegionQuestCon::Open");
}
[[gnu::weak]] void RegionQuestCon::RequestData() {
    NotBuilt("RegionQuestCon::RequestData");
}
[[gnu::weak]] void RegionQuestCon::SetListItem(int, const Ref<ListItem>&, bool, int) {
    NotBuilt("RegionQuestCon::SetListItem");
}
[[gnu::weak]] void RegionQuestCon::ClickListItem(const Ref<ListItem_Request>&) {
    NotBuilt("RegionQuestCon::ClickListItem");
}
[[gnu::weak]] void RegionQuestCon::OnChange_QuestList(int) {
    NotBuilt("RegionQuestCon::OnChange_QuestList");
}
[[gnu::weak]] void RegionQuestCon::OnRequestStateChange(int) {
    NotBuilt("RegionQuestCon::OnRequestStateChange");
}
[[gnu::weak]] void RegionQuestCon::OnValueChange(int) {
    NotBuilt("RegionQuestCon::OnValueChange");
}
[[gnu::weak]] void BadgeManager_New::Update_Remove_Quest_NeedCheck(const List<int>&) {
    NotBuilt("BadgeManager_New::Update_Remove_Quest_NeedCheck");
}
