/*
 * Fills a page with the indices of the player's missions, orders them and keeps the rows on the
 * screen in step. Open chooses by type and group and remembers both, so that UpdateAfterReward can
 * repeat the choice. Rows hold no missions of their own: SetListItem looks each one up by its
 * place in List_OnTextData_Missions. So a change goes into that list first, then AfterSetListItems
 * renews the button, the order and the notice for an empty list, and the scroll list is drawn
 * last.
 */
#include "ui/quests/MissionList.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/quests/ListItem_Mission.h"
#include "ui/quests/MissionClaims.h"

COMPONENT(MissionList, Component, FIELDS(_Obj_NoneList), ACTIONS())

void MissionList::Open(enum_Achievement_Type type, enum_InnerType group) {
    const bool isOneGroup = group != enum_InnerType::None;
    List_OnTextData_Missions.Clear();
    // A mission without a record of the player isn't listed, nor is a record whose mission has no
    // row in the table.
    for (const auto& [index, record] : Game().dicQuest_Achieve) {
        const _TextData_Mission* mission = TextDataHolder::GetTextData_Mission().Find(index);
        if (mission && mission->_e_Type == type && (!isOneGroup || mission->_e_InnerType == group))
            List_OnTextData_Missions.Add(index);
    }
    LastType = type;
    LastSubTab = group;
    AfterSetListItems(true);
    Rows()->ScrollListSet(List_OnTextData_Missions.Count());
}

void MissionList::Test_Clear() {
    List_OnTextData_Missions.Clear();
    AfterSetListItems(false);
    Rows()->ScrollListSet(0);
}

void MissionList::AfterSetListItems(bool bNeedSort) {
    Set_AllRewardButton();
    if (bNeedSort) Sort_List_OnTextData_Missions();
    ShowIsEmpty(List_OnTextData_Missions.Empty());
}
void MissionList::ShowIsEmpty(bool isEmpty) {
    ShowPart(_Obj_NoneList, isEmpty);
}

// Sorting by index first makes the order independent of how the dictionary or earlier changes left
// the list. A cleared mission is claimable until bReward is set; without a record it counts as not
// yet begun.
void MissionList::Sort_List_OnTextData_Missions() {
    const auto stageOf = [](int mission) {
        const auto record = Game().dicQuest_Achieve.Get(mission);
        if (!record) return QuestStage::NotYet;
        if (record->IsClear) return record->bReward ? QuestStage::Over : QuestStage::Claimable;
        return record->bReward ? QuestStage::NotYet : QuestStage::UnderWay;
    };
    List_OnTextData_Missions.Sort();
    List_OnTextData_Missions = QuestsInOrder(QuestList::Missions, List_OnTextData_Missions, stageOf);
}

void MissionList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool) {
    const Ref<ListItem_Mission> row = listItem.As<ListItem_Mission>();
    if (!row) return;
    row->ListArr = listArr;
    // 0 stands for no mission. A place beyond the end, as after a removal, hides its row.
    row->DataKey = List_OnTextData_Missions.Has(listArr) ? List_OnTextData_Missions[listArr] : 0;
    ShowPart(row, row->DataKey != 0);
    if (row->DataKey != 0) row->SetListItem(row->DataKey);
}

bool MissionList::Check_Has_Reward() const {
    return std::any_of(List_OnTextData_Missions.begin(), List_OnTextData_Missions.end(), MissionClaims::IsClaimable);
}

// --- Changes

void MissionList::UpdateUI() {
    AfterSetListItems(true);
    Rows()->RefreshListItem(true);
}
void MissionList::UpdateAfterReward() {
    // Open is virtual, so a page that overrides it runs its own version here.
    Open(LastType, LastSubTab);
}
void MissionList::UpdateUI(int QuestIndex) {
    if (!List_OnTextData_Missions.Contains(QuestIndex)) return;
    // Without sorting, the rows keep their places, and redrawing the one with this mission is
    // enough.
    AfterSetListItems(false);
    for (const Ref<ListItem>& item : Rows()->list_ListItem)
        if (const auto row = item.As<ListItem_Mission>(); row && row->DataKey == QuestIndex)
            return SetListItem(row->ListArr, row, false);
}

// With {11, 12, 13}, the call (12, 15) gives {11, 15, 13} and (12, 0) gives {11, 13}. A mission
// that isn't listed changes nothing.
void MissionList::On_Reward_process(int MissionIndex, int NextMissionIndex) {
    const int place = List_OnTextData_Missions.IndexOf(MissionIndex);
    if (place < 0) return;
    if (NextMissionIndex == 0)
        List_OnTextData_Missions.RemoveAt(place);
    else
        List_OnTextData_Missions[place] = NextMissionIndex;
}
void MissionList::Reward_Process(const Dictionary<int, int>& nextOf) {
    for (const auto& [iBeforeIndex, iAfterIndex] : nextOf) On_Reward_process(iBeforeIndex, iAfterIndex);
    AfterSetListItems(false);
    Rows()->RefreshListItem(true);
}
