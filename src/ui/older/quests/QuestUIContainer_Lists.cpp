// The lists of the older quest window. Rows are made when they are needed, and used again.
#include "ui/older/quests/QuestUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/quests/OlderQuestRows.h"
#include "ui/older/quests/OlderQuestTexts.h"
#include "ui/older/quests/OlderQuests.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using OlderQuests::Is;
using namespace OlderQuestTexts;

namespace {
const Dictionary<int, _TextData_QuestInfo_New*>& AllQuests() {
    return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
}
void ShowButton(const Ref<Image>& button, const char* sprite, bool isUsable = true) {
    ShowPart(button, true);
    SetUsable(button, isUsable, sprite);
}
// A past quest can be read again, unless it has no conversations.
bool CanReadAgain(const _TextData_QuestInfo_New& quest) {
    return !OlderQuests::TalksOf(quest).Empty();
}
void WriteTerm(const Ref<Text>& label, const char* term) {
    // An empty term isn't looked up but empties the label, which a row that is used again needs.
    WriteText(label, *term ? Words(term) : "");
}

// Fills a row that shows the whole quest.
void ShowTask(ListItem_QuestType2& row, int index, const std::string& name, const std::string& goal, int count,
              int needed) {
    // The row may come from an earlier list, so its parts are written anew. The badge goes off
    // here and is turned on later by ShowClaim or AddRequest, so ShowTask has to run before that.
    row.Object().SetActive(true);
    row.Qidx = index;
    WriteText(row.Text_QuestName, name);
    WriteText(row.Text_QuestGoal, CountText(goal, count, needed));
    ShowGoalBar(row.Image_QuestProgressBar, count, needed, 1);
    ShowPart(row.Image_Badge, false);
}
void ShowAmounts(ListItem_QuestType2& row, int64_t coins, int64_t exp) {
    ShowPart(row.VerticalLayoutGroup, coins != 0 || exp != 0);
    ShowPaidSums(coins, exp, {row.Image_RewardCoinCon, row.Text_RewardCoin, row.Image_RewardExpCon, row.Text_Exp});
}

// The button of a mission: its reward is taken, can be taken, or isn't reached yet.
void ShowClaim(ListItem_QuestType2& row, bool isReached, bool isOver) {
    // Tested first, since a mission whose reward is taken can still count as reached. The button
    // of an unreached one stays visible but isn't usable.
    if (isOver) {
        ShowPart(row.Button_Type1_Quest, false);
        return WriteTerm(row.Text_Complete, Over);
    }
    ShowButton(row.Button_Type1_Quest, ButtonPicture::OlderGolden, isReached);
    WriteTerm(row.Text_Complete, "");
    WriteTerm(row.Text_Btn, isReached ? Claim : UnderWay);
    ShowPart(row.Image_Badge, isReached);
}

QuestStage StageOfSide(const _TextData_QuestInfo_New& quest) {
    // A quest that is done leaves here, and the lookup below needs one that is held.
    // SetSubListItem keeps to this, as it lists only quests that are done or held.
    if (TextDataHolder::GetTextData_QuestInfo().HasDone(quest.iQuest_Index)) return QuestStage::Over;
    const QuestData_Main& held = *Game().dic_RegistSubQuestData[quest.iQuest_Index];
    return AreCountsReached(held, quest) ? QuestStage::Claimable : QuestStage::UnderWay;
}

// The requests that have a place below the list stand at its top, also when their reward is claimed there: so in the
// list they still count as under way.
QuestStage StageInList(enum_RequestState state, bool hasButton) {
    const QuestStage stage = QuestStageOf(state);
    return stage == QuestStage::Claimable && !hasButton ? QuestStage::UnderWay : stage;
}
} // namespace

// Hands out the rows one after the other: usedRows is the place of the next one and, after the
// filling, the number of rows in use. The prefab is copied only when the list has no row left. If
// the last list had 12 rows and this one needs 5, rows 0 to 4 are used again and the others stay
// hidden. A row used before comes back hidden and with its old content, so the caller has to show
// and write it. One counter serves three kinds, as each tab fills rows of one kind.
template <typename Row>
Row& QuestUIContainer::NextRow(List<Ref<Row>>& rows, const Ref<Row>& prefab, const Ref<SceneObject>& parent) {
    if (rows.Count() <= usedRows) {
        const Ref<SceneObject> made = SceneObject::Copy(&prefab->Object(), parent);
        made->SetLocalScale(Vector3::One);
        rows.Add(made->GetComponent<Row>());
    }
    Row& row = *rows[usedRows];
    row.Object().SetSiblingIndex(usedRows++);
    return row;
}

// --- Which quests a tab has

void QuestUIContainer::ListItemInit() {
    usedRows = 0;
    const auto hide = [](auto& rows) {
        for (const auto& row : rows) row->Object().SetActive(false);
    };
    // All three kinds are hidden, as the tab before may have used another one. The rows stay in
    // their lists for NextRow.
    hide(ListItem_QuestType1);
    hide(ListItem_QuestType2);
    hide(ListItem_QuestType3);
}

// All quests of the story up to the present one.
void QuestUIContainer::SetMainListItem(int tab) {
    constexpr int LastOfStory = 10000;
    // A click on an inner tab comes here without ShowTab, so the details of the quest read before
    // are cleared here.
    Type1DetailNull();
    const int story = Game().mainQuest->iQuestIndex;
    int reached = 0;
    List<int> found;
    for (const auto& [index, quest] : AllQuests()) {
        // The present quest is the limit, but not beyond LastOfStory: at 250 the quests up to 250
        // count, at 10020 those up to 10000. reached counts them over all inner tabs, while found
        // takes only those of this one.
        if (index > std::min(LastOfStory, story) || !Is(*quest, QuestType::Main)) continue;
        ++reached;
        if (OlderQuests::TabOf(*quest) == tab) found.Add(index);
    }
    // These stages serve the sorting and aren't the real ones: the present quest and past ones
    // that can be read again count as under way, past ones without conversations as over.
    const auto stageOf = [story](int index) {
        return index == story || CanReadAgain(*AllQuests()[index]) ? QuestStage::UnderWay : QuestStage::Over;
    };
    for (const int index : ListItemSort(QuestList::OlderStory, found, stageOf)) AddType1(*AllQuests()[index]);
    if (reached == 1) Read(story); // it is the only quest that can be read
}
void QuestUIContainer::SetSubListItem(int tab) {
    Type1DetailNull();
    const GameMain& game = Game();
    List<int> found;
    for (const auto& [index, quest] : AllQuests())
        if (Is(*quest, QuestType::Sub) && OlderQuests::TabOf(*quest) == tab &&
            (TextDataHolder::GetTextData_QuestInfo().HasDone(index) || game.dic_RegistSubQuestData.Contains(index)))
            found.Add(index);
    const auto stageOf = [](int index) { return StageOfSide(*AllQuests()[index]); };
    for (const int index : ListItemSort(QuestList::OlderQuests, found, stageOf)) AddType1(*AllQuests()[index]);
}
void QuestUIContainer::SetAreaListItem(int tab) {
    const TextData_Request& requests = TextDataHolder::GetTextData_Request();
    const auto& records = Game().dic_RegistRequestData;
    List<int> found;
    // Records of requests that the table doesn't have are left out, so the results of Find below
    // can be dereferenced. A record of region 2 stands under tab FirstRegion + 2.
    for (const auto& [index, record] : records)
        if (requests.Find(index) && record->_i32Local + OlderQuests::FirstRegion == tab) found.Add(index);
    const auto stageOf = [](int index) { return StageInList(StateOf(index), HasButtonInList(index)); };
    for (const int index : ListItemSort(QuestList::OlderRequests, found, stageOf))
        AddRequest(*requests.Find(index), *records[index]);
    SetProgressAreaQuest();
}
void QuestUIContainer::SetMissionListItem(int tab) {
    const bool isAchieve = QuestType == QuestType::Achieve;
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    const auto& records = Game().dicQuest_Achieve;
    List<int> found;
    for (const auto& [index, record] : records) {
        const _TextData_Mission* mission = missions.Find(index);
        // Achieve takes the missions of type Character and Mission takes the others, so a mission
        // belongs to one of the two tabs.
        if (!mission || isAchieve != (mission->_e_Type == enum_Achievement_Type::Character)) continue;
        // The enum values serve as numbers of the inner tabs: on Mission, tab 1 lists the missions
        // whose type has the value 1, on Achieve those whose inner type has it.
        const int own = isAchieve ? ToInt(mission->_e_InnerType) : ToInt(mission->_e_Type);
        if (own == tab) found.Add(index);
    }
    const auto stageOf = [&](int index) {
        if (records[index]->bReward) return QuestStage::Over;
        return missions.Find(index)->IsReached(*records[index]) ? QuestStage::Claimable : QuestStage::UnderWay;
    };
    for (const int index : ListItemSort(QuestList::OlderMissions, found, stageOf))
        AddMission(*missions.Find(index), *records[index]);
}
// Missions that the clan has accepted this week and whose reward isn't taken yet.
void QuestUIContainer::SetMunpaListItem() {
    for (const int index : ClanMissionsInOrder(QuestList::OlderQuests)) {
        const auto mission = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData[index];
        const Quest* quest = OlderQuests::Find(index);
        // The quest table gives the texts and the pay of the clan's missions under the same index,
        // so a mission without a row there is skipped. One that is clear is listed even if it
        // isn't marked as accepted.
        if (!quest || mission->_bReward || !(mission->_bAccepted || mission->_bClear)) continue;
        ::ListItem_QuestType3& row = NextRow(ListItem_QuestType3, prefab_ListItem_QuestType3, RectTransform_QuestType3);
        ShowTask(row, index, quest->GetName(), quest->strQuest_Explain, mission->_i32CurValue, CountWanted(*quest, 0));
        ShowAmounts(row, quest->iQuest_RewardCoin, quest->iQuest_RewardExp);
        ShowQuestRewards(index, row.Image_IconBg, row.ItemIcon);
        // Missions with a taken reward were skipped above, so isOver is false here.
        ShowClaim(row, mission->_bClear, false);
    }
}

// --- Rows

void QuestUIContainer::AddType1(const Quest& quest) {
    ::ListItem_QuestType1& row = NextRow(ListItem_QuestType1, prefab_ListItem_QuestType1, RectTransform_QuestType1);
    row.Object().SetActive(true);
    row.Qidx = quest.iQuest_Index;
    WriteText(row.Text_QuestName, quest.GetName());
    ShowPart(row.Image_Badge, false);
    // A row that is used again still has the labels of its former quest, and the methods below
    // write only those that they need.
    WriteTerm(row.Text_Complete, "");
    WriteTerm(row.Text_Btn, "");
    if (QuestType == QuestType::Sub)
        SetStateOfSide(row, quest);
    else
        SetStateOfStory(row, quest);
}

static void ShowPast(const ::ListItem_QuestType1& row, const _TextData_QuestInfo_New& quest) {
    ShowButton(row.Button_Type1_Quest, ButtonPicture::OlderPlain);
    // Has to follow ShowButton, which turns the button on.
    ShowPart(row.Button_Type1_Quest, CanReadAgain(quest));
    WriteTerm(row.Text_Btn, Again);
}
void QuestUIContainer::SetStateOfStory(::ListItem_QuestType1& row, const Quest& quest) {
    const QuestData_Main& story = *Game().mainQuest;
    if (quest.iQuest_Index != story.iQuestIndex) return ShowPast(row, quest);
    // A quest that isn't accepted yet shows Accept even if its counts are reached, since
    // GoOnWithStory would accept it and not claim it.
    const bool isReached = story.bProgress && AreCountsReached(story, quest);
    ShowButton(row.Button_Type1_Quest, ButtonPicture::OlderGolden);
    WriteTerm(row.Text_Btn, isReached ? Claim : story.bProgress ? Move : Accept);
    if (isReached) ShowPart(row.Image_Badge, true);
}
void QuestUIContainer::SetStateOfSide(::ListItem_QuestType1& row, const Quest& quest) {
    const QuestStage stage = StageOfSide(quest);
    if (stage == QuestStage::Over) return ShowPast(row, quest);
    const bool isReached = stage == QuestStage::Claimable;
    // GoOnWithSideQuest makes the same difference on a press: it claims the reward or asks whether
    // to give the quest up.
    ShowButton(row.Button_Type1_Quest, isReached ? ButtonPicture::OlderGolden : ButtonPicture::OlderRed);
    WriteTerm(row.Text_Btn, isReached ? Claim : GiveUp);
}
void QuestUIContainer::AddMission(const _TextData_Mission& mission, const QuestData& record) {
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    ::ListItem_QuestType2& row = NextRow(ListItem_QuestType2, prefab_ListItem_QuestType2, RectTransform_QuestType2);
    const auto [count, needed] = missions.GetCurProcess(mission._iIndex, record.iGoalCnt);
    ShowTask(row, mission._iIndex, mission._Str_Name, missions.GetProcessString(mission._iIndex), count, needed);
    ShowAmounts(row, mission._Dic_Reward_Coin.Get(enum_CostType::Coin), 0);
    constexpr bool WithCoins = false; // ShowAmounts shows them
    const int shown = FillIcons(mission, row.ItemIcon, WithCoins);
    // FillIcons gives back how many icons to show: with 2, slots 0 and 1 are shown and the rest
    // are hidden, also those left from another mission.
    for (int i = 0; i < row.Image_IconBg.Count(); ++i) ShowPart(row.Image_IconBg[i], i < shown);
    ShowClaim(row, mission.IsReached(record), record.bReward);
}

void QuestUIContainer::AddRequest(const _TextData_Request& request, const RequestData& record) {
    const int index = request._i32Index;
    ::ListItem_QuestType2& row = NextRow(ListItem_QuestType2, prefab_ListItem_QuestType2, RectTransform_QuestType2);
    // A negative progress is shown as 0, so -1 of 5 reads as 0 of 5.
    ShowTask(row, index, request._StrTitle, request.GetGoal(), std::max(record._i32ProcessValue, 0),
             request._i32TargetValue);
    ShowAmounts(row, request.i32Reward_Coin, request.i32Reward_Exp);
    const Ref<PC> own = OwnCharacter();
    // The item depends on the profession of the player's character. Without a character it is 0
    // and all slots are hidden. There is one item at most, so only slot 0 is used.
    const int item = own ? request._Dic_Job_RewardItem.Get(own->_Job) : 0;
    for (int i = 0; i < row.Image_IconBg.Count(); ++i) ShowPart(row.Image_IconBg[i], i == 0 && item != 0);
    if (item != 0)
        row.ItemIcon[0]->SetItemIcon(item, request._Dic_Job_RewardItemBoundType, request.i32Reward_ItemCount);

    const enum_RequestState state = StateOf(index);
    // Without a button the row only tells the state. A request whose reward waits in its place
    // below the list reads as under way here, just as StageInList sorts it.
    if (!HasButtonInList(index)) {
        ShowPart(row.Button_Type1_Quest, false);
        return WriteTerm(row.Text_Complete, state == enum_RequestState::End ? Over : UnderWay);
    }
    const bool canClaim = state == enum_RequestState::NeedReward;
    ShowButton(row.Button_Type1_Quest, ButtonPicture::OlderGolden);
    WriteTerm(row.Text_Btn, canClaim ? Claim : Accept);
    WriteTerm(row.Text_Complete, "");
    ShowPart(row.Image_Badge, canClaim);
}
