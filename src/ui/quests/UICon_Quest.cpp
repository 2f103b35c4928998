/*
 * Drives the tabs and the list of the quest window. A main tab sets the quest type and the sub-tab
 * buttons, a sub-tab collects its quests into list_QuestID, and choosing one sets
 * Selected_QuestID, from which rows and details are drawn. The scroll list works with positions,
 * which SetListItem turns into quests through list_QuestID, so that list must be up to date before
 * rows are drawn. Rows with a lit dot are noted while the window is open and reported as seen when
 * it closes. Handlers registered at the top redraw the window when levels, missions, stages or
 * badges change.
 */
#include "ui/quests/UICon_Quest.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestFlow.h"
#include "game/rules/QuestOrder.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/quests/ListItem_Quest.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/QuestDots.h"
#include "ui/quests/RegionQuestCon.h"

COMPONENT(UICon_Quest, UICon,
          FIELDS(_MissionCon_Mission, _RequestCon, Text_MainTab, _obj_selected_mainTap, _obj_Badge_mainTap, SubTab,
                 _Listobj_Badge_SubTap, _obj_selected_subTap, Text_SubTab, InfinitScroll, EmptyPanel, Panel_QuestList,
                 Panel_QuesInfo, MainCon, MainQuestCon, Text_QuestName, Text_RewardLater, Text_GoalExplain,
                 Text_ContentExplain, Scoll_Explain, Text_StartLimitExplain, Text_StartLimitExplain_Help,
                 _Obj_StartLimitExplain, Obj_RewardTitle, Text_Coin, Text_Exp, ImageCoin, Image_Exp,
                 _Image_Get_All_Reward, Text_FuntionButton, _obj_Button_Badge, FuntionButton, QuestCancle_Button,
                 ItemIcon_RewardIcon, _ObjArr_Badge_MainTab),
          ACTIONS(ClickMainTab, ClickSubTab, ClickFuntionButton, ClickCancleButton, Click_RewardAll, UpdateBadge))

static const bool questsOfLevel = WindowKinds::RefreshesWith<UICon_Quest>(
    Refresh::Level, enum_UICon::UICon_Quest, [](UICon_Quest& window) { window.UpdateUI(); });
// The constant exists for its initializer, which registers the handler; the same goes for the ones
// around it.
static const bool questShowsMissions = WindowKinds::RefreshesWith<UICon_Quest>(
    Refresh::Missions, enum_UICon::UICon_Quest, [](UICon_Quest& window) { window.UpdateArchiveUI(); });
// Progress of one mission concerns nothing but the missions page, so the rest of the window isn't
// redrawn, and a page that isn't shown is left alone.
static const int questShowsProgress = QuestFlow::MissionGoesOn.Add([](int mission) {
    const auto window = Opened<UICon_Quest>(enum_UICon::UICon_Quest);
    if (window && IsShown(window->_MissionCon_Mission)) window->_MissionCon_Mission->UpdateUI(mission);
});
// A new stage can change both the dots and which quests are listed, so both are worked out again.
static const bool questShowsStages =
    WindowKinds::RefreshesWith<UICon_Quest>(Refresh::QuestStages, enum_UICon::UICon_Quest, [](UICon_Quest& window) {
        window.UpdateBadge();
        window.UpdateUI();
    });
static const bool questHasDots = WindowKinds::RefreshesWith<UICon_Quest>(
    Refresh::Badges, enum_UICon::UICon_Quest, [](UICon_Quest& window) { window.UpdateBadge(); });

void UICon_Quest::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_Quest)) return;
    UICon::Open();
    if (_RequestCon) _RequestCon->RequestData();
    // Each opening starts at the story, which also replaces the sub-tab and the list left from the
    // time before.
    ClickMainTab(StoryTab);
}

void UICon_Quest::Close() {
    UICon::Close();
    // The order matters: the seen quests are handed over before their list is cleared, and the
    // dots are worked out after that, so that they take the seen quests into account.
    QuestDots::Seen(List_CheckedQuestIndex);
    List_CheckedQuestIndex.Clear();
    UpdateBadge();
    UIManager::instance->Select_Tab(nullptr);
}

// --- Tabs

static int PartOfStory() { // the part of the story that the player has reached
    // When the table lacks the current main quest, the first sub-tab is used.
    const auto* quest = TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex);
    return quest ? quest->iQuest_Tab : 0;
}
void UICon_Quest::ClickMainTab(int tab) {
    using enum QuestType_New;
    // by tab; the layout has the first four
    static constexpr QuestType_New kinds[] = {Main, Sub, Region, Mission, Event, Special};
    PaintTabs(Text_MainTab, _obj_selected_mainTap, tab);
    // Set before ClickSubTab runs, because UpdateBadge compares with it to decide whose dots the
    // sub-tab buttons show.
    maintab = tab;
    for (const Ref<SceneObject>& mark : _obj_selected_subTap) ShowPart(mark, false);
    for (const Ref<SceneObject>& button : SubTab) ShowPart(button, false);
    UIManager::instance->Select_Tab(nullptr);
    const List<std::string>* names = TextDataHolder::GetTextData_QuestInfo().TapInfo.Find(tab);
    const int count = names ? names->Count() : 0;
    // Must come before the loop, which relies on at least count buttons and labels. Surplus
    // buttons of a tab with more names stay in the lists; they were hidden above.
    MakeSubTabs(count);
    for (int i = 0; i < count; ++i) {
        Text_SubTab[i]->SetText((*names)[i]);
        ShowPart(SubTab[i], true);
    }
    // Tab 2, for example, gives Region. A number outside 0 to 5 keeps the type chosen before, and
    // the page below follows that type.
    if (tab >= 0 && tab < static_cast<int>(std::size(kinds))) questTypeTap = kinds[tab];

    // Begins with the arrangement for story and side quests; the cases below change only what
    // differs from it.
    ShowPart(_MissionCon_Mission, false);
    ShowPart(_RequestCon, false);
    ShowPart(MainCon, true);
    ShowPart(MainQuestCon, true);
    switch (questTypeTap) {
    case QuestType_New::Region:
        if (_RequestCon) _RequestCon->Open();
        ShowPart(MainQuestCon, false);
        break;
    case QuestType_New::Mission:
        _MissionCon_Mission->ClickMainTab(MissionCon_Mission_enum_MainTab::DayMission);
        ShowPart(MainCon, false);
        break;
    // The story opens at the part that the player has reached, other kinds at their first sub-tab.
    // The call also fills the list.
    default: ClickSubTab(questTypeTap == QuestType_New::Main ? PartOfStory() : 0); break;
    }
}

// Makes the buttons of the sub-tabs as copies of the first one. All main tabs use the same buttons.
void UICon_Quest::MakeSubTabs(int count) {
    // The number of labels stands for the number of buttons, so the four lists filled below must
    // grow together. With 4 buttons and a count of 6, places 4 and 5 are added. The first button
    // has to exist already, as the pattern.
    while (Text_SubTab.Count() < count) {
        const int place = Text_SubTab.Count();
        const Ref<SceneObject> copy = UIManager::CloneTab(SubTab[0]);
        // the part of the copy that has the same place in it as this part has in the first button
        auto partLike = [&](const SceneObject& part) {
            // Walks up from the part to the button and puts each parent's name in front: a part
            // Label inside Box grows from "Label" to "Box/Label". The part must lie below
            // SubTab[0], since the walk ends nowhere else.
            std::string path = part.Name();
            for (Ref<SceneObject> at = part.Parent(); at != SubTab[0]; at = at->Parent())
                path = at->Name() + "/" + path;
            return copy->FindChild(path);
        };
        SubTab.Add(copy);
        Text_SubTab.Add(partLike(Text_SubTab[0]->Object())->GetComponent<Text>());
        _Listobj_Badge_SubTap.Add(partLike(*_Listobj_Badge_SubTap[0]));
        _obj_selected_subTap.Add(partLike(*_obj_selected_subTap[0]));
        const Ref<Button> button = copy->GetComponent<Button>();
        // Drops whatever handlers the copy came with, so that a click on it chooses its own place
        // and no other.
        button->OnClick.Clear();
        button->OnClick.Add([self = Ref<UICon_Quest>(this), place] {
            if (self) self->ClickSubTab(place);
        });
    }
}

// The tab that lists the quest. Special quests are listed with the side quests.
static QuestType_New TabOf(const _TextData_QuestInfo_New& quest) {
    const auto type = static_cast<QuestType_New>(quest.iQuest_Type);
    return type == QuestType_New::Special ? QuestType_New::Sub : type;
}
// Of the quests that the player can't accept yet, the main quest's tab only lists the next one.
static bool IsTold(const _TextData_QuestInfo_New& quest, QuestStage state) {
    // With the story at quest 10, quest 10 stays listed even if its conditions aren't met, while
    // quest 11 is left out.
    const bool isAhead = state == QuestStage::NotYet && TabOf(quest) == QuestType_New::Main;
    return !isAhead || quest.iQuest_Index == Game().mainQuest->iQuestIndex;
}
// The quests of a tab. Of those that the player has, the latest comes first.
static List<int> QuestsOf(QuestType_New type, int tab) {
    // Quests at hand go to the front one by one, which reverses them: if 3, 4 and 5 are met in
    // this order, with 3 and 5 under way and 4 on offer, the list is 5, 3, 4 before QuestsInOrder
    // gets it.
    List<int> quests;
    for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New) {
        if (TabOf(*quest) != type || quest->iQuest_Tab != tab) continue;
        const QuestStage state = UICon_Quest::GetQuestState(index);
        // GetQuestState answers Unknown for types other than story, side and special quests; these
        // are logged and not listed.
        if (state == QuestStage::Unknown)
            Log::Warning("퀘스트 목룩 추가 오류 index : {}", index);
        else if (state == QuestStage::UnderWay || state == QuestStage::Claimable)
            quests.Insert(0, index);
        else if (IsTold(*quest, state))
            quests.Add(index);
    }
    return QuestsInOrder(QuestList::Quests, quests, &UICon_Quest::GetQuestState);
}
void UICon_Quest::ClickSubTab(int tab) {
    // Missions have tabs and rows of their own, so the number is passed on and the quest list
    // stays as it is.
    if (questTypeTap == QuestType_New::Mission) return _MissionCon_Mission->ClickMainTab(tab);
    PaintTabs(Text_SubTab, _obj_selected_subTap, tab);
    subtab = tab;
    UpdateBadge();
    list_QuestID = QuestsOf(questTypeTap, tab);
    ToEmpty(list_QuestID.Empty());
    InfinitScroll->ScrollListSet(list_QuestID.Count());
    // Selected_QuestID keeps its old value here. That does no harm to the details, because
    // QuestExplainUpdate looks at list_QuestID first.
    if (list_QuestID.Empty()) return QuestExplainUpdate(); // empties the details
    Choose(list_QuestID[0]);
}

void UICon_Quest::ToEmpty(bool isEmpty) {
    ShowPart(EmptyPanel, isEmpty);
    ShowPart(Panel_QuestList, !isEmpty);
    ShowPart(Panel_QuesInfo, !isEmpty);
}

// --- Rows

void UICon_Quest::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    // Rows of all three pages are drawn through here, and type tells which page they belong to.
    if (type == MissionRows) return _MissionCon_Mission->SetListItem(listArr, listItem, bData);
    if (type == RequestRows) return _RequestCon->SetListItem(listArr, listItem, bData, type);
    listItem->ListArr = listArr;
    // A position beyond the end of the list hides its row.
    ShowPart(listItem, list_QuestID.Has(listArr));
    const Ref<ListItem_Quest> row = listItem.As<ListItem_Quest>();
    // Quests that the table lacks stop here, since reading their state further down would throw.
    if (!row || !list_QuestID.Has(listArr) || !TextDataHolder::GetTextData_QuestInfo().Find(list_QuestID[listArr]))
        return;
    const int quest = list_QuestID[listArr];
    row->DataKey = quest;
    const bool isLit = QuestDots::Lit(questTypeTap).Contains(quest);
    ShowPart(row->_obj_Badge, isLit);
    // Drawing a row with a lit dot counts as seeing it. The dot itself stays until Close reports
    // the quest.
    if (isLit && !List_CheckedQuestIndex.Contains(quest)) List_CheckedQuestIndex.Add(quest);

    if (quest == Selected_QuestID) {
        row->SelectListItem();
    } else {
        // This row may have shown the chosen quest before. If the manager still holds it as the
        // selected one, that is released before the row loses its mark.
        if (UIManager::instance->CheckParent_Select_ListItem(&row->Object()))
            UIManager::instance->Select_ListItemT(nullptr);
        row->DeSelectListItem();
    }
    // The title is written only on request, the state each time, as it can change while the quest
    // stays the same.
    if (bData) row->SetQuestTitle(quest);
    row->SetQuestState(ToInt(ShownState(quest)));
}

void UICon_Quest::ClickListItem(const Ref<SceneObject>& listItem) {
    const Ref<ListItem_Quest> row = listItem ? listItem->GetComponent<ListItem_Quest>() : nullptr;
    // Goes by the quest stored in the row, not by its position, and ignores a click if that quest
    // has left the list meanwhile.
    if (!row || !list_QuestID.Contains(row->DataKey)) return;
    const int quest = row->DataKey;
    Choose(quest);
    if (GetQuestState(quest) == QuestStage::NotYet)
        TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(quest, true); // a toast tells what is missing
}
void UICon_Quest::Choose(int quest) {
    // Set first, because both the rows and the details read it when they are redrawn.
    Selected_QuestID = quest;
    InfinitScroll->RefreshListItem(true);
    QuestExplainUpdate();
    if (Scoll_Explain) Scoll_Explain->SetVerticalPosition(1);
}
void UICon_Quest::ClickRequestItem(const Ref<ListItem_Request>& listItem) {
    _RequestCon->ClickListItem(listItem);
}

// --- Changes from outside

void UICon_Quest::UpdateUI(int qidx) {
    ToEmpty(list_QuestID.Empty());
    if (qidx == Selected_QuestID) QuestExplainUpdate();
    if (!list_QuestID.Contains(qidx)) return;
    // A listed quest may have no row at the moment; then nothing is found and nothing needs
    // drawing. Title and dot are left alone.
    for (const Ref<ListItem>& item : InfinitScroll->list_ListItem)
        if (const Ref<ListItem_Quest> row = item.As<ListItem_Quest>(); row && row->DataKey == qidx)
            return row->SetQuestState(ToInt(ShownState(qidx)));
}
void UICon_Quest::UpdateUI() {
    // Requests and missions have pages of their own.
    if (questTypeTap == QuestType_New::Region || questTypeTap == QuestType_New::Mission) return;
    const List<int> now = QuestsOf(questTypeTap, subtab);
    // As long as none comes or goes, they stay where the player sees them.
    const bool areSame = std::is_permutation(now.begin(), now.end(), list_QuestID.begin(), list_QuestID.end());
    // The choice survives as long as its quest is still listed, otherwise the first one takes
    // over. This has to happen before the rows are redrawn, since they mark themselves by it.
    if (!now.Empty() && !now.Contains(Selected_QuestID)) Selected_QuestID = now[0];
    ToEmpty(now.Empty());
    // Only membership counts: if 5, 3, 4 is shown and the new order is 3, 5, 4, the rows are
    // redrawn but list_QuestID keeps 5, 3, 4.
    if (areSame) {
        InfinitScroll->RefreshListItem(false);
    } else {
        // Replaced before the refill, because SetListItem looks the positions up in it.
        list_QuestID = now;
        InfinitScroll->RefillInPlace(now.Count());
    }
    QuestExplainUpdate();
}
void UICon_Quest::UpdateArchiveUI() {
    // otherwise the page is filled anew when its tab is opened
    if (IsShown(_MissionCon_Mission)) _MissionCon_Mission->UpdateAfterReward();
}
