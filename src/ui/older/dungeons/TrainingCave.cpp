/*
 * Shows the floors of the cave in a list that reuses its rows, and beside it the task, reward,
 * price and entry button of the chosen floor. Enabling the page asks the server for the progress;
 * the answer goes through ReceiveInfo and SetTrainingInfo to SetList, which builds the floors,
 * chooses one and hands it to TrainingCaveInfo. The list holds the progress and passes a copy to
 * that panel, so changes have to go through the list to reach both. News of the day and of coins
 * refresh the entry while the page is in view. A press on the button sends a request, and ShowTry
 * takes the answer.
 */
#include "ui/older/dungeons/TrainingCave.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/dungeons/TrainingCaveTable.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/RewardIcons.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/dungeons/DungeonUIContainer.h"
#include "ui/older/dungeons/TrainingCaveUI.h"
#include "ui/older/items/ItemIcon.h"

COMPONENT(TrainingCaveCon, Component, FIELDS(BackgroundImage, Contents, CaveList), ACTIONS())
COMPONENT(ListItem_TrainingCave, Component, FIELDS(FloorImage, LineImage, BackImage, CaveImage, FloorText, StateText),
          ACTIONS(IconClick))
COMPONENT(TrainingCaveFloorList, InfiniteScrollBase, FIELDS(SelectRectTr, CaveInfo), ACTIONS())
COMPONENT(TrainingCaveInfo, Component,
          FIELDS(Tab, InfoContents, RewardContents, Text_Floor, InfoText, RewardEXPText, CostText, ButtonText,
                 NoticeText, Text_Blessing, Text_WhyNot, RewardItems, ButtonImage, Scroll),
          ACTIONS(SetState, ChallengeButtonClick))

namespace {
// Needs the older screen to exist, as it uses PlayUIManager_ unchecked.
std::shared_ptr<Sprite> OlderSprite(const std::string& name, AtlasType atlas = AtlasType::SprietAtlas) {
    return Game().PlayUIManager_->GetSprite(name, atlas);
}
std::string Define(const char* key) {
    return TextDataHolder::GetTextData_Define().Value(key);
}
} // namespace

// --- The whole page

void TrainingCaveCon::Enabled() {
    BackgroundImage->SetSprite(OlderSprite("BG_TrainingCave", AtlasType::PictureUIAtlas));
    // Collects the rows before the answer can arrive, since SetList looks for the chosen floor
    // among them.
    CaveList->Init();
    // While the contents are hidden, FloorsInView gives null, so news that come before the answer
    // don't touch the old progress.
    ShowPart(Contents, false);
    Game().networkMain->SendTrainingInfo();
}
void TrainingCaveCon::SetTrainingInfo(const SP_SURYUN_INFO& info) {
    ShowPart(Contents, true);
    CaveList->SetList(
        {.CurrentFloor = info.iCurrentFloor, .RelayFloor = info.iRelayFloor, .ChallengeCount = info.iTryCount});
}

// The window needs only to exist for this, not to be in view, unlike for the news below.
void TrainingCaveCon::ReceiveInfo(const SP_SURYUN_INFO& info) {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && older->DungeonUIContainer_) older->DungeonUIContainer_->traningCaveCon->SetTrainingInfo(info);
}
// The floors, if the player sees them.
static Ref<TrainingCaveFloorList> FloorsInView() {
    const auto window = OpenedOlder(&PlayUIManager::DungeonUIContainer_);
    const Ref<TrainingCaveCon> page = window ? window->traningCaveCon : nullptr;
    return IsShown(page) && IsShown(page->Contents) ? page->CaveList : nullptr;
}
static const bool caveFollowsDay = News::Hears(Refresh::Today, [] {
    // The cave is the tower, so the news of the tower tell how many tries are left.
    if (const auto floors = FloorsInView()) floors->SetTries(EntriesInto(DungeonUITab::Training).Left);
});
// A change of what the player holds can make the price payable or not. ShowWayIn draws just that
// part anew, so the player stays on the tab that he is reading.
static const bool caveFollowsBlessing = News::Hears(Refresh::Coins, [] {
    if (const auto floors = FloorsInView()) floors->ShowWayIn();
});

// --- A floor

void ListItem_TrainingCave::Created() {
    // OlderSprite would fail without the older screen. Both pictures are the same for all floors,
    // so they are set once here and not in SetData.
    if (!Game().PlayUIManager_) return;
    FloorImage->SetSprite(OlderSprite("TraningCave_Floor"));
    LineImage->SetSprite(OlderSprite("TraningCave_Line"));
}
void ListItem_TrainingCave::SetData(const _TextData_TraningCaveInfo* row, int currentFloor) {
    // Null is stored too: RowOf and SelectCave pass over a row without data. The old looks stay on
    // it.
    CaveInfo = row;
    if (!row) return;
    struct State {
        const char *Picture, *Text;
        Color Back, Label;
    };
    static const State cleared{"TraningCave_Clear", "UI.TRAININGCAVE.CLEAR", {0, 0, 0, 0}, Color::White},
        open{"TraningCave_Open", "UI.TRAININGCAVE.CHALLENGE", Color::Bytes(4, 81, 157, 102), Color::White},
        closed{"TraningCave_Close", "UI.TRAININGCAVE.NOT_CHALLENGE", {0.4f, 0.4f, 0.4f, 0.4f}, Color::Red};
    // With currentFloor 5, floors 1 to 4 are cleared, 5 is open and those from 6 on are closed.
    // When currentFloor lies above the last floor, all of them are cleared.
    const State& state = row->iFloor < currentFloor ? cleared : row->iFloor == currentFloor ? open : closed;
    FloorText->SetText(FloorInText(row->iFloor));
    CaveImage->SetSprite(OlderSprite(state.Picture));
    StateText->SetText(Words(state.Text));
    StateText->SetColor(state.Label);
    BackImage->SetColor(state.Back);
}
void ListItem_TrainingCave::IconClick() {
    if (const auto floors = Object().GetComponentInParent<TrainingCaveFloorList>()) floors->SelectCave(this);
}

// --- All floors

void TrainingCaveFloorList::Init() {
    // Items has to keep the order of BaseItems, because SetItemData and CurrentSelectItem use one
    // index for both. It is emptied first, as Init runs again whenever the page is enabled.
    InfiniteScrollBase::Init();
    Items.Clear();
    for (const Ref<RectTransform>& item : BaseItems) Items.Add(item->GetComponent<ListItem_TrainingCave>());
}
// CaveList must be filled before this is called, as its length becomes the number of elements.
void TrainingCaveFloorList::ComputeDataCount() {
    ElementCount = CaveList.Count();
    InfiniteScrollBase::ComputeDataCount();
}
// _ItemIndex is the place that is reused, _ElementIndex the floor's position in CaveList. The
// state of the floor comes from progress, which therefore has to be set before the list is drawn.
void TrainingCaveFloorList::SetItemData(int _ItemIndex, int _ElementIndex, bool _Active) {
    Items[_ItemIndex]->SetData(CaveList.Has(_ElementIndex) ? CaveList[_ElementIndex] : nullptr, progress.CurrentFloor);
    BaseItems[_ItemIndex]->Object().SetActive(_Active);
}

// The order matters: progress and the sorted CaveList come first because drawing the rows reads
// both, and the choice comes last because it needs rows that already show their floors.
void TrainingCaveFloorList::SetList(const CaveProgress& told) {
    progress = told;
    CaveList.Clear();
    for (const auto& [floor, rows] : TextDataHolder::GetTextData_TraningCaveInfo().m_dicTraningCaveFloor)
        if (!rows.Empty()) CaveList.Add(rows[0]);
    CaveList.Sort([](const auto* a, const auto* b) { return a->iFloor < b->iFloor; });
    ComputeDataCount();
    const int relay = told.RelayFloor;
    // Goes to the lost floor if there is one, otherwise to the next one to clear: RelayFloor 3
    // gives 3, RelayFloor 0 gives CurrentFloor. It comes before RowOf, which finds just the floors
    // in view.
    SetLine(relay != 0 ? relay : told.CurrentFloor);
    if (const auto open = RowOf(told.CurrentFloor))
        SelectCave(open);
    else if (!CaveList.Empty())
        SelectCave(RowOf(CaveList.Last()->iFloor)); // all floors are cleared
}
// Compares the floor numbers and not the places, because a place shows different floors as the
// list moves.
Ref<ListItem_TrainingCave> TrainingCaveFloorList::RowOf(int floor) const {
    for (const auto& row : Items)
        if (IsShown(row) && row->GetData() && row->GetData()->iFloor == floor) return row;
    return nullptr;
}

// There is a single frame for the whole list. It hangs on the item that shows the chosen floor;
// when that item is deselected, it is hidden and moved to ViewTransform, so that it doesn't turn
// up on another floor when the item is reused. Calls for items that show other floors do nothing.
void TrainingCaveFloorList::CurrentSelectItem(int _ItemIndex, bool _Select) {
    if (!SelectItem || !Items.Has(_ItemIndex) || Items[_ItemIndex]->GetData() != SelectItem) return;
    SelectRectTr->Object().SetParent(_Select ? &BaseItems[_ItemIndex]->Object() : &ViewTransform->Object(),
                                     Keep::Local);
    // Puts the frame back to the zero position under its new parent, whatever offset it had
    // before.
    SelectRectTr->SetAnchoredPosition({});
    ShowPart(SelectRectTr, _Select);
}
// Accepts null, since RowOf may find nothing; the earlier choice then stays. SelectItem is set
// before CurrentSelectItem, which ignores items that don't show it.
void TrainingCaveFloorList::SelectCave(const Ref<ListItem_TrainingCave>& row) {
    if (!row || !row->GetData()) return;
    SelectItem = row->GetData();
    CurrentSelectItem(Items.IndexOf(row), true);
    ShowSelected();
}
// Changes the known progress without asking the server again, which opens the other floors for
// choice. Going through ShowSelected also puts the panel back on its Info tab.
void TrainingCaveFloorList::ClearRelayFloor() {
    progress.RelayFloor = 0;
    if (SelectItem) ShowSelected();
}
void TrainingCaveFloorList::SetTries(int left) {
    progress.ChallengeCount = left;
    ShowWayIn();
}
void TrainingCaveFloorList::ShowWayIn() {
    CaveInfo->ShowWayIn(progress);
}
void TrainingCaveFloorList::ShowSelected() {
    CaveInfo->SetData(SelectItem, progress);
}

// --- The chosen floor

void TrainingCaveInfo::Created() {
    // The notice doesn't depend on the floor, so it is written once. An empty text leaves
    // NoticeText as it is.
    const std::string notice = ReplaceAll(Define("SuryunCaveResetTime"), "<RESET_TIME>", DayBeginsText());
    if (!notice.empty()) WriteText(NoticeText, notice);
}

// SelectItem is set before SetState, which fills nothing without a floor. Each newly chosen floor
// thus begins on the Info tab, whichever tab was open before.
void TrainingCaveInfo::SetData(const _TextData_TraningCaveInfo* row, const CaveProgress& known) {
    SelectItem = row;
    if (row) {
        SetState(Info);
        Text_Floor->SetText(FloorText(row->iFloor, "TrainingCaveInfo.SetData.Floor"));
    }
    ShowWayIn(known);
}
// Keeps the progress even when no floor is chosen yet. The cases go from the lost floor to the
// usual checks: with RelayFloor 7, floor 7 can be entered even with no tries left, floor 6 is
// refused, and tries and price count only when no floor is lost.
void TrainingCaveInfo::ShowWayIn(const CaveProgress& known) {
    progress = known;
    if (!SelectItem) return;
    Text_Blessing->SetText(GameMain::GetTranslationFile("UI.TRAINING_DUNGEON.BLESSING", "<COUNT>",
                                                        PriceLook::HeldText(Game().dangun, enum_CostType::Null)));
    const int price = SelectItem->iCost, triesLeft = progress.ChallengeCount;
    // The cave is the tower, so its tries are those of the tower unless the table tells another number.
    const int triesADay = TextDataHolder::GetTextData_Define().Number("SuryunCaveChallengeCount",
                                                                      EntriesInto(DungeonUITab::Training).OfAll);
    const bool isPaid = progress.RelayFloor != 0; // the player has already paid for the floor that he lost
    // With a price of 100 and 80 in dangun, the last argument is false, unless a lost floor means
    // that it has been paid already.
    const bool canPay = PriceLook::ShowPrice(CostText, price, enum_CostType::Null, isPaid || Game().dangun >= price);
    if (progress.RelayFloor == SelectItem->iFloor) {
        ShowButton(Words("TrainingCaveInfo.SetData.52.39"), nullptr);
        // Has to follow ShowButton, which empties this text when there is no reason against
        // entering. Here it tells the tries instead.
        return Text_WhyNot->SetText(TimesLeftText(triesLeft, triesADay, Words("UICon_InfinityTower_Enter_Count")));
    }
    // The lost floor itself has returned above, so this is reached for the other floors alone.
    if (isPaid) return ShowButton(Words("TrainingCaveInfo.SetData.58.39"), "UI.TRAINING_DUNGEON.OTHER_FLOOR");

    const char* whyNot = nullptr;
    // The first reason that fits is told: with CurrentFloor 5 and no tries left, floor 6 names the
    // floor before it and floor 5 the tries. Floor 4 passes this check, so a cleared floor can be
    // played again if tries and price allow it.
    if (SelectItem->iFloor > progress.CurrentFloor)
        whyNot = "UI.TRAINING_DUNGEON.FLOOR_BEFORE";
    else if (triesLeft <= 0)
        whyNot = "UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR";
    else if (!canPay)
        whyNot = "UI.TRAINING_DUNGEON.NO_BLESSING";
    const std::string enter = Words("TrainingCaveInfo.SetData.78.32"); // this text ends with an opening bracket
    ShowButton(enter + TimesLeftText(triesLeft, triesADay, OutOf::Tight) + ")", whyNot);
}
// The reason and the state of the button come from the same pointer, so a button that can't be
// pressed has its reason beside it.
void TrainingCaveInfo::ShowButton(const std::string& caption, const char* whyNot) {
    ButtonText->SetText(caption);
    Text_WhyNot->SetText(whyNot ? Words(whyNot) : "");
    SetUsableUnless(ButtonImage, whyNot);
}

void TrainingCaveInfo::SetState(Tabs tab) {
    PaintTabs(Tab, tab);
    // Both pages read SelectItem, so nothing is filled without a floor, though the tab is already
    // marked. A value that is neither tab stops here too; otherwise both contents would be hidden.
    if (!SelectItem || (tab != Info && tab != Rewards)) return;
    if (tab == Info)
        SetInfo();
    else
        SetReward();
    ShowPart(InfoContents, tab == Info);
    ShowPart(RewardContents, tab == Rewards);
}
void TrainingCaveInfo::SetInfo() {
    const int seconds = SelectItem->iLimitTime;
    std::string text = Words("TrainingCaveInfo.SetInfo.132.28") + LevelOfPlaceText(SelectItem->iRecommendedlevel) +
                       Words("TrainingCaveInfo.SetInfo.134.28") + Words("TrainingCaveInfo.SetInfo.135.28");
    text += DurationText(seconds) + Words("TrainingCaveInfo.SetInfo.147.28") + Words("TrainingCaveInfo.SetInfo.148.28");
    List<int> monsters;
    List<std::string> names;
    for (const int monster : SelectItem->iMonster) {
        // The table can name a monster several times and fill unused places with 0: 11, 11, 12, 0
        // gives two names. A monster that TextData_NPCInfo doesn't know is left out.
        if (monster == 0 || monsters.Contains(monster)) continue;
        monsters.Add(monster);
        if (const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(monster)) names.Add(npc->GetNPCName());
    }
    InfoText->SetText(
        text + ListText(names) + "\n- " +
        TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(ENUM_ALL_ERROR_ITEM_USE_TRAINING_CAVE_NOT_POTION));
    // Another floor brings another text, so the view doesn't stay where the player had scrolled
    // the last one.
    if (Scroll) Scroll->SetVerticalPosition(1);
}
void TrainingCaveInfo::SetReward() {
    RewardEXPText->SetText(ExpText(SelectItem->iRewardEXP));
    const RewardThings things = RewardThings::Of(SelectItem->iRewardItem, SelectItem->iRewardCount);
    // Holds for each box which reward it shows: with 2, 0 the first box shows reward 2, the second
    // reward 0, and the remaining boxes are hidden.
    const List<int> order = InShownOrder(things);
    for (int i = 0; i < RewardItems.Count(); ++i) {
        ShowPart(RewardItems[i]->Object().Parent(), order.Has(i));
        if (order.Has(i)) RewardItems[i]->SetItemIcon(things._iIndexArr[order[i]], things._iQtxArr[order[i]], false);
    }
}

// A lost floor is taken up again, any other try is a new entry. Nothing changes on the page until
// the answer reaches ShowTry.
void TrainingCaveInfo::ChallengeButtonClick() {
    if (!SelectItem) return;
    const int way = progress.RelayFloor != 0 ? CaveAction::TakeUpAgain : CaveAction::Enter;
    Game().networkMain->SendTrainingTry(way, SelectItem->iFloor);
}

// Just the news of having entered clear the lost floor on the page, while the panel inside the
// cave gets all answers. The page and the panel are looked up separately, so either is told
// without the other.
void TrainingCaveInfo::ShowTry(const SP_SURYUN_TRY& answer) {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    if (!root) return;
    const Ref<TrainingCaveCon> page = root->DungeonUIContainer_ ? root->DungeonUIContainer_->traningCaveCon : nullptr;
    if (answer.iType == CaveNews::Entered && page && page->CaveList) page->CaveList->ClearRelayFloor();
    if (const auto panel = TrainingCaveUI::OfScreen()) panel->SetTrainingTry(answer);
}
