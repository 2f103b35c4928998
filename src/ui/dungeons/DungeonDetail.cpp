/*
 * Holds what the windows with a dungeon's details have in common: the tabs, the price and
 * conditions, the drops, and entering. A derived window calls OpenWith, ShowTabs and
 * ChooseFirstTab in this order; a click on a tab then leads through OnClick to its ClickFloor,
 * which shows the floor. OpenDID and ClickedFloor hold the choice: Enter sends both to the server,
 * and Renew looks for the tab with ClickedFloor to click it again. That happens at regular
 * intervals and when something changes that the window shows, such as the player's level or coins.
 */
#include "ui/dungeons/DungeonDetail.h"

#include "engine/template/Optional.h"
#include "engine/ui/GridLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/Sellers.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(DungeonSubTab, Component, FIELDS(Text_SubTab, _SelectObject), ACTIONS(ClickFloor))
COMPONENT(DungeonDetail, UICon,
          FIELDS(DungeonSubTab, ItemIcon_New, Text_DungeonTitle, Text_DungeonTitle_Floor, Text_NeedMyongHoTitle,
                 Text_NeedMyongHo, Text_NowMyongHoTitle, Text_NowMyongHo, Text_Weapon, Text_BaseTimeT, Text_BaseTime,
                 Text_ChargeTimeT, Text_ChargeTime, Button_Go, Icon_CostType, Text_Cost, _Obj_Rewards, _Obj_DropList),
          ACTIONS(ClickRewardList, ClickGO))
OPTIONAL(DungeonDetail, Text_Weapon)

// --- Tabs

void DungeonSubTab::ClickFloor() {
    // ShowTabs sets the handler; a tab that has none ignores the click.
    if (OnClick) OnClick(this);
}
void DungeonSubTab::SetActive(bool IsActive) {
    ShowPart(_SelectObject, IsActive);
    PaintTab(Text_SubTab, IsActive);
}

void DungeonDetail::ShowTabs(int count, const std::function<void(int i, ::DungeonSubTab& tab)>& fill) {
    ShowRows(DungeonSubTab, count, [&](int i, ::DungeonSubTab& tab) {
        // The usual handler is set before fill runs, so that fill can replace it for a special
        // tab. Since it is set on each call, a tab that was special before becomes a usual one
        // again.
        tab.OnClick = [this](const Ref<::DungeonSubTab>& clicked) { ClickFloor(clicked); };
        fill(i, tab);
        // Removes a mark left from an earlier opening; MarkTab sets the new one when a tab is
        // chosen.
        tab.SetActive(false);
    });
}
void DungeonDetail::ChooseFirstTab() {
    // Uses the tab's own click, so a first tab with a special handler is treated correctly too.
    // Without a shown tab nothing is chosen.
    if (DungeonSubTab.Has(0) && IsShown(DungeonSubTab[0])) DungeonSubTab[0]->ClickFloor();
}
void DungeonDetail::MarkTab(const Ref<::DungeonSubTab>& tab) {
    for (const Ref<::DungeonSubTab>& each : DungeonSubTab) each->SetActive(each == tab);
}

// --- The window

static bool FollowsPlayer(enum_UICon kind) {
    // The function takes a DungeonDetail, so each kind passed here must be a window derived from
    // that class.
    return WindowKinds::RefreshesWith<DungeonDetail>(
        {Refresh::Level, Refresh::Coins, Refresh::Items, Refresh::DungeonTimes, Refresh::ChargedTime, Refresh::Raids},
        kind, [](DungeonDetail& window) { window.Renew(); });
}
// The calls run while the program's static objects are set up, and each ties one kind of window to
// the events above. A new window of this family needs its own line here to be renewed by them.
static const bool detailsFollowPlayer[] = {
    FollowsPlayer(enum_UICon::UICon_Confirm_DungeonInfo),
    FollowsPlayer(enum_UICon::UICon_Confirm_BossDungeonInfo),
    FollowsPlayer(enum_UICon::UICon_Confirm_CastleDungeonInfo),
    FollowsPlayer(enum_UICon::UICon_Confirm_BossRaidInfo),
    FollowsPlayer(enum_UICon::UICon_Confirm_DPSDungeonInfo),
    FollowsPlayer(enum_UICon::UICon_Confirm_WaveDungeonInfo),
};

void DungeonDetail::Created() {
    UICon::Created();
    Repeat("LookAgain", UntilNextLook, UntilNextLook, [this] {
        // A hidden window is left alone; filling it would be of no use, and ClickFloor may even
        // close a window.
        if (Object().ActiveInHierarchy()) Renew();
    });
}
// Renewing is a second click on the chosen tab, so each ClickFloor must bear being repeated
// without the player's doing. Hidden tabs are passed over, because they can still hold a floor of
// a dungeon shown earlier.
void DungeonDetail::Renew() {
    const auto* chosen = DungeonSubTab.Find(
        [this](const Ref<::DungeonSubTab>& tab) { return IsShown(tab) && tab->iFloor == ClickedFloor; });
    if (chosen) (*chosen)->ClickFloor();
}

void DungeonDetail::OpenWith(int dungeon, const std::string& title) {
    // Set before the window opens, so that whatever runs on opening already finds the new dungeon.
    OpenDID = dungeon;
    UICon::Open();
    WriteText(Text_DungeonTitle, title);
}
void DungeonDetail::Close() {
    UICon::Close();
    UIManager::instance->Select_Tab(nullptr); // all windows share the frame around the chosen tab
}
void DungeonDetail::ClickRewardList() {
    UIManager::instance->Confirm_DropItem(DropListID);
}
void DungeonDetail::PlayConfirm() {
    Game().SoundEffect("Sound_UI_Confirm");
}
void DungeonDetail::ClickGO() {
    PlayConfirm();
    // The sound has been played by now, even if the player turns out not to be able to enter.
    EnterIfPossible();
}
void DungeonDetail::EnterIfPossible() {
    if (CanEnterDungeon()) Enter();
}
void DungeonDetail::Enter() {
    Game().networkMain->DungeonStart(OpenDID, ClickedFloor);
}

// --- A floor

void DungeonDetail::ShowConditions(const Conditions& needed) {
    const Ref<PC> me = OwnCharacter();
    // Without an own character the level is shown as 0.
    const int level = me ? me->level : 0;
    // ShowCost both writes the price and tells whether the player can pay it. It is called here
    // and not inside the condition below, where a level that is too low would skip it and leave
    // the old price on the screen.
    const bool isGrown = IsGrownForPlace(needed.Level), isRich = ShowCost(needed.CostType, needed.Cost);
    Text_NowMyongHo->SetText(LevelOfPlayerText(level, PlayerLevel::Named));
    TextColours::PaintNeed(Text_NowMyongHo, isGrown);
    SetUsable(Button_Go, isGrown && isRich && needed.IsOpen);
}
bool DungeonDetail::ShowCost(enum_CostType costType, int cost) {
    UIManager& windows = *UIManager::instance;
    Icon_CostType->SetSprite(windows.GetSprite_Goods(costType));
    return PriceLook::ShowPrice(Text_Cost, cost, costType, windows.CheckCost(costType, cost));
}

// Gives the grid as many columns as it has icons, at least 4 and at most 10.
static void FitGrid(const Ref<SceneObject>& parent) {
    const auto grid = parent->GetComponent<GridLayout>();
    if (!grid) return;
    int shown = 0;
    // Each active child adds 1. ActiveSelf looks at the icon's own state only, so the count is
    // right even while a parent is hidden.
    for (int i = 0; i < parent->ChildCount(); ++i) shown += parent->Child(i)->ActiveSelf();
    // 2 icons give 4 columns, 7 give 7, and 13 give 10 with the rest in a second row.
    grid->SetColumns(std::clamp(shown, 4, 10));
    RectTransform& area = *parent->Rectangle();
    // The new number of columns changes the layout, so it is rebuilt before the position is read.
    // Then the area goes back to x = 0 and keeps its y.
    area.RebuildNow();
    area.SetAnchoredPosition({0, area.AnchoredPosition().Y});
}
void DungeonDetail::ShowDrops(int mainDropList, int dropList, const List<Ref<::ItemIcon_New>>& icons) {
    // The number 0 stands for no list, and the part that belongs to it is hidden.
    ShowPart(_Obj_Rewards, mainDropList != 0);
    ShowPart(_Obj_DropList, dropList != 0);
    const List<int> items = TextDataHolder::GetTextData_DropListInfo().ItemsOf(mainDropList);
    // Icons without an item are hidden, and items beyond the last icon aren't shown.
    for (int i = 0; i < icons.Count(); ++i) {
        ShowPart(icons[i], items.Has(i));
        if (items.Has(i)) icons[i]->SetItemIcon(items[i]);
    }
    // Must follow the loop, as FitGrid counts the icons that are active now. If there are items,
    // the window has to pass at least one icon, whose parent is the grid.
    if (!items.Empty()) FitGrid(icons[0]->Object().Parent());
    NameBossOf(items);
}
// Names the boss that leaves the weapon for the player's class among these items. No place has more than one.
void DungeonDetail::NameBossOf(const List<int>& items) {
    bool namesBoss = false;
    for (const int item : items) {
        // An item that the table doesn't have gives no row and is passed over like one that isn't
        // a weapon.
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
        const bool isWeapon =
            row && row->IsForOwnClass() && row->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_WEAPON);
        const std::string boss = isWeapon ? LeftBy(item) : "";
        // A fitting weapon for which no boss is found doesn't end the search; a later item can
        // still name one.
        if (boss.empty()) continue;
        WriteText(Text_Weapon,
                  GameMain::GetTranslationFile("UI.DUNGEON.WEAPON", {"<NAME>", "<ITEM>"}, {boss, row->NameInText()}));
        namesBoss = true;
        break;
    }
    // Hides the line if no boss was found, so that the name from another floor doesn't stay.
    ShowPart(Text_Weapon, namesBoss);
}
