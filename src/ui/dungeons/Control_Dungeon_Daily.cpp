/*
 * Shows the daily dungeons as cards and, for a chosen one, the details of a floor from which the
 * player enters. Opening the list draws it with the entries known so far and then asks the server;
 * Setting draws cards and open details anew from the current state. A click on a card passes its
 * dungeon and entries to the details. The floor chosen there decides which rewards are listed and
 * which floor the request to start names.
 */
#include "ui/dungeons/Control_Dungeon_Daily.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "ui/dungeons/Control_DropItem.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Launch.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(ListItem_DailyDungeon, Component,
          FIELDS(Image_Dungeon, Text_Dungeon, Text_EntranceCnt, Text_TimeLimit, Block, list_ItemIcons),
          ACTIONS(OnClickDetailInfo))
COMPONENT(Control_Dungeon_Daily, UICon, FIELDS(List_DailyDungeon, control_Dungeon_Daily_Info), ACTIONS())
COMPONENT(Control_Dungeon_Daily_Info, UICon,
          FIELDS(TabObjects, Image_Back, Image_Join, Text_DungeonTitle, Text_RecommendedPower, Text_EntranceCnt,
                 Text_ConsumeGoods, list_ItemIcons),
          ACTIONS(OnClickFloor, OnClickReward, OnClickDungeon))

static std::string DailyEntriesText(int dungeon, int left) {
    // The caller brings the entries left and just the total is looked up, so the text agrees with
    // the number that decides about the button.
    return TimesLeftText(left, EntriesInto(DungeonUITab::Daily, dungeon).OfAll, OutOf::OneBlank);
}

// --- The list

void Control_Dungeon_Daily::Open() {
    // Open and Close of this page merely switch its object, without UICon::Open and UICon::Close;
    // keep the two a pair.
    Object().SetActive(true);
    // The details are hidden before Setting, which would otherwise fill them again as if they were
    // still in use.
    ShowPart(control_Dungeon_Daily_Info, false);
    Setting();
    Game().networkMain->Daily_Dungeon_Info();
}
void Control_Dungeon_Daily::Close() {
    Object().SetActive(false);
}
void Control_Dungeon_Daily::Setting() {
    const List<int> dungeons = TextDataHolder::GetTextData_DailyDungeon().dic_DailyDungeon.Keys();
    ShowRows(List_DailyDungeon, dungeons.Count(), [&](int i, ListItem_DailyDungeon& card) {
        // Floor 1 stands for the whole dungeon on its card. Without that floor the card is hidden,
        // and the return ends the work for this card alone.
        const _TextData_DailyDungeon* first =
            TextDataHolder::GetTextData_DailyDungeon().Return_DailyInfo(dungeons[i], 1);
        ShowPart(Ref<SceneObject>(&card.Object()), first);
        if (!first) return;
        // This decides about the log line and nothing else; the card is filled in either case.
        const bool isTold = OwnState<DailyDungeon>().dic_LimitDailyDungeon.Contains(dungeons[i]);
        if (!isTold) Log::Info("에러에용"); // usual at first, as the server hasn't answered yet
        card.Setting(*first, EntriesInto(DungeonUITab::Daily, dungeons[i]).Left);
    });
    if (!IsShown(control_Dungeon_Daily_Info)) return;
    Control_Dungeon_Daily_Info& details = *control_Dungeon_Daily_Info; // may have been open since yesterday
    // The count has to be renewed before OnClickFloor, because ShowFloor reads it for the text and
    // the button. If it was 0 and is now 2, the button becomes usable again without reopening the
    // details.
    details.iDungeonEntranceCnt = EntriesInto(DungeonUITab::Daily, details.iDungeonIndex).Left;
    details.OnClickFloor(ToInt(details.My_Dungeon_Floor));
}
void Control_Dungeon_Daily::OnClickDetail(int iDungeonIndex, int iEntranceCnt) {
    control_Dungeon_Daily_Info->Open(iDungeonIndex, iEntranceCnt);
}

void ListItem_DailyDungeon::Setting(const _TextData_DailyDungeon& floor, int entries) {
    UIManager& windows = *UIManager::instance;
    iDungeonIndex = floor.iDungeon_Index;
    iDungeonEntranceCnt = entries;
    Image_Dungeon->SetSprite(windows.GetSprite(floor.strDungeon_MapIconName, AtlasType::BundleIconAtlas));
    Text_Dungeon->SetText(floor.strDungeon_MapName);
    ShowEntriesLeft(Text_EntranceCnt, DailyEntriesText(iDungeonIndex, entries), entries >= 1, Block);
    Text_TimeLimit->SetText(WideClockText(floor.iDungeon_LimitTime));
    UIManager::CheckAndCreateTab(list_ItemIcons, floor.iDungeon_RewardCnt - 1);
    // The loop runs over the icons, not the names, so icons beyond the names are hidden as well.
    // With the names "a" and "0" and four icons, the first is shown; the second is hidden by its
    // "0", the others because they have no name.
    for (int i = 0; i < list_ItemIcons.Count(); ++i) {
        const std::string name = floor.strDungeon_RewardIcons.Has(i) ? floor.strDungeon_RewardIcons[i] : "0";
        ShowPart(list_ItemIcons[i], name != "0");
        if (name != "0") list_ItemIcons[i]->SetSprite(windows.GetSprite(name, AtlasType::BundleIconAtlas));
    }
}
void ListItem_DailyDungeon::OnClickDetailInfo() {
    // The card finds the page among its parents, so it must stay below it in the scene.
    Object().GetComponentInParent<Control_Dungeon_Daily>()->OnClickDetail(iDungeonIndex, iDungeonEntranceCnt);
}

// --- The details of a daily dungeon

void Control_Dungeon_Daily_Info::Open(int iDgIndex, int iEntranceCnt) {
    UICon::Open();
    // Both values must be stored before OnClickFloor, which looks up the row with the first and
    // reaches ShowFloor, where the second is read.
    iDungeonIndex = iDgIndex;
    iDungeonEntranceCnt = iEntranceCnt;
    const auto* floors = TextDataHolder::GetTextData_DailyDungeon().dic_DailyDungeon.Find(iDgIndex);
    // An unknown dungeon gets no tabs, and OnClickFloor then finds no row to show.
    UIManager::ActiveTab(TabObjects, floors ? floors->Count() : 0);
    OnClickFloor(1);
}
void Control_Dungeon_Daily_Info::Close() {
    UICon::Close();
    UIManager::instance->Select_Tab(nullptr); // all windows share the frame around the chosen tab
}
void Control_Dungeon_Daily_Info::OnClickFloor(int iFloor) {
    My_Dungeon_Floor = Dungeon_Daily_Floor{iFloor};
    // Floors count from 1 and tabs from 0: floor 2 marks TabObjects[1]. A floor without a tab
    // leaves the mark where it is.
    if (TabObjects.Has(iFloor - 1)) UIManager::instance->Select_Tab(TabObjects[iFloor - 1]);
    if (const _TextData_DailyDungeon* floor =
            TextDataHolder::GetTextData_DailyDungeon().Return_DailyInfo(iDungeonIndex, iFloor))
        ShowFloor(*floor);
}

void Control_Dungeon_Daily_Info::ShowFloor(const _TextData_DailyDungeon& floor) {
    UIManager& windows = *UIManager::instance;
    // OnClickReward lists these later, so they must change together with the floor on display.
    iDungeonDropIndexs = floor.iDungeon_RewardExpain;
    Text_DungeonTitle->SetText(floor.strDungeon_MapName);
    Image_Back->SetSprite(windows.GetSprite(floor.strDungeon_MapIconName, AtlasType::BundleIconAtlas));
    Text_RecommendedPower->SetText(PowerOfPlaceText(floor.iDungeon_RecommendedPower));
    Text_ConsumeGoods->SetText(PriceLook::CostText(CostNow(floor), enum_CostType::Coin));

    UIManager::CheckAndCreateTab(list_ItemIcons, floor.iDungeon_RewardCnt - 1);
    RewardThings things;
    for (const int item : iDungeonDropIndexs) things.Add(item, 0, floor.iDungeon_RewardBoundType);
    ShowRewardItems(list_ItemIcons, things);

    // One flag drives both text and button, with the same limit as on the card: 1 entry is enough,
    // 0 is not.
    const bool canEnter = iDungeonEntranceCnt >= 1;
    ShowEntriesLeft(Text_EntranceCnt,
                    fmt::format("{}{}\n{}{}", Words("SYSTEM.BASIC.CUR.JOIN"),
                                DailyEntriesText(iDungeonIndex, iDungeonEntranceCnt), Words("SYSTEM.BASIC.CUR.TIME"),
                                DurationText(floor.iDungeon_LimitTime)),
                    canEnter);
    SetUsable(Image_Join, canEnter);
}
void Control_Dungeon_Daily_Info::OnClickReward() {
    // The function carries its own list and needs nothing from this window when it runs. Open gets
    // no money and no count, so the list shows neither a cost line nor numbers.
    Inform<Control_DropItem>(enum_UICon::UICon_Confirm_DropItem,
                             [items = iDungeonDropIndexs](Control_DropItem& window) { window.Open(items); });
}

void Control_Dungeon_Daily_Info::OnClickDungeon() {
    if (!Game().MayWarp()) return;
    if (Game().networkMain->bDungeonReady) return ToastWords("UI.DUNGEON.ERROR.MSG.2");
    const int floor = ToInt(My_Dungeon_Floor);
    // This is stored before the request goes out, so it is already there when the server answers.
    OwnState<DailyDungeon>().iDungeonTalkIndex =
        TextDataHolder::GetTextData_DailyDungeon().Find_DungeonTalkIndex(iDungeonIndex, floor);
    Game().networkMain->Daily_Dungeon_Start(iDungeonIndex, floor);
}
