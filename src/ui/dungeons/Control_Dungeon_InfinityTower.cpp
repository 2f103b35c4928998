/*
 * Shows the floors of the tower in a scrolling list, with the details of the chosen floor and the
 * ways to enter it or win it again. Open asks the server for the player's progress, and
 * SetTowerInfo takes in the answer, fills the list and updates the counts. A click on a row, that
 * answer and UpdateUI lead to SelectFloor, which passes the floor to the details and redraws the
 * rows. The details keep a pointer to the floor's row, and their buttons act on it.
 */
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/dungeons/TowerTables.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/books/NpcBookCon.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/dungeons/UICon_Confirm_InfinityTower.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(Control_Dungeon_InfinityTower, UICon, FIELDS(infinitScroll, control_TowerInfo, uICon_InfinityTower_Skip),
          ACTIONS())
COMPONENT(ListItem_InfinityTower, ListItem,
          FIELDS(text_Floor, _Text_State, image_Floor, _NextLine, _LockObject, _SelectObject, _ClearObject), ACTIONS())
COMPONENT(Control_TowerInfo, UICon,
          FIELDS(_Arr_First_Reward, _Arr_Again_Reward, Con_Info, Con_Reward, Text_NoPotions, Btn_Move, Btn_Subdue,
                 Text_Tab, _TextExp, _SelectTab, Text_Count_Go, Text_Count_Subdue, _Text_Level, _Arr_NPCInfo),
          ACTIONS(ClickTab, ClickGo, ClickSubdue))
COMPONENT(ListItem_InfinityTower_NPCInfo, Component, FIELDS(Image_NPC, Text_NPC, Image_Kind, Text_Kind), ACTIONS())

using Floor = _TextData_InfinityTower;

// The order of the keys here is the order of the list. SetScrollList and SetListItem both count
// positions by it, so the row scrolled to is the row of that floor.
static const Dictionary<int, Floor*>& Floors() {
    return TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower;
}

// --- The floors

Ref<Control_Dungeon_InfinityTower> Control_Dungeon_InfinityTower::Loaded() {
    const auto window = UIManager::instance->Find<UICon_Dungeon>(enum_UICon::UICon_Dungeon);
    return window ? window->Control_Dungeon_InfinityTower : nullptr;
}

void Control_Dungeon_InfinityTower::Open() {
    // The window for skipping is hidden first, so it doesn't reappear from an earlier visit.
    ShowPart(uICon_InfinityTower_Skip, false);
    UICon::Open();
    Game().networkMain->SetTowerInfo();
}
void Control_Dungeon_InfinityTower::SetTowerInfo(const SP_INFINITYTOWER_INFO& info) {
    // Both fields are set before the list is filled, because the rows and SelectFloor read them.
    i32CurFloor = info.i32CurrentFloor;
    bMaxClear = info.bMaxClear;
    SetScrollList();
    // With no entries that window keeps its old numbers; ClickSubdue checks for entries before
    // opening it. The details are told in either case, so they can show 0.
    if (info.i32EnterCount > 0) uICon_InfinityTower_Skip->SetInfo(info);
    control_TowerInfo->UpdateCount(info.i32EnterCount);
    // RequestInfo is false after a skip: then the chosen floor stays.
    if (Game().networkMain->RequestInfo)
        SelectFloor(i32CurFloor);
    else
        UpdateUI();
    control_TowerInfo->ClickTab(Control_TowerInfo::About);
}
void Control_Dungeon_InfinityTower::SetScrollList() {
    infinitScroll->ScrollListSet(Floors().Count());
    // The scroll list wants a count, not an index: a floor at index 6 is the 7th.
    infinitScroll->Go_ScrollView_Align_For_WantDataCount(Floors().Keys().IndexOf(i32CurFloor) + 1);
}
void Control_Dungeon_InfinityTower::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_InfinityTower>();
    const List<int> floors = Floors().Keys();
    // A row past the last floor is hidden, so it can't keep showing the floor it had before.
    if (row) ShowPart(row, floors.Has(listArr));
    if (!row || !floors.Has(listArr)) return;
    const Floor* floor = Floors()[floors[listArr]];
    // The key is the floor's number, not its position, because ClickListItem hands it to
    // SelectFloor.
    row->DataKey = floor->i32Floor;
    // Comparing addresses is enough, as the chosen floor and this one come from the same table.
    row->SetData(i32CurFloor, *floor, floor == selectItem_Info);
}

// A floor that the table lacks falls back to the first: in a tower of 100 floors, asking for 101
// chooses floor 1. If even that is missing, the former choice stays.
void Control_Dungeon_InfinityTower::SelectFloor(int floor) {
    const Floor* chosen = Floors().Get(floor);
    if (!chosen) {
        Log::Info("dic_InfinityTower 에 존재하지 않는 Key : {}", floor);
        chosen = Floors().Get(FirstFloor);
    }
    if (!chosen) return;
    // This has to precede the refresh below, since SetListItem compares each floor with it to mark
    // the chosen row.
    selectItem_Info = chosen;
    control_TowerInfo->SetInfo(*chosen, i32CurFloor, bMaxClear);
    infinitScroll->RefreshListItem(false);
}

void Control_Dungeon_InfinityTower::UpdateUI() {
    // Choosing the same floor again refreshes details and rows together; before the first choice
    // there is nothing to do.
    if (selectItem_Info) SelectFloor(selectItem_Info->i32Floor);
}

void ListItem_InfinityTower::ClickListItem() {
    Object().GetComponentInParent<Control_Dungeon_InfinityTower>()->SelectFloor(DataKey);
}
void ListItem_InfinityTower::SetData(int _curFloor, const Floor& _info, bool isSelected) {
    const bool isStrong = IsGrownForPlace(_info.i32RecommnedMyungHo);
    // With _curFloor 5, floor 4 is won, 5 is next and 6 is neither. If the player is too weak for
    // a floor it is neither, whatever its number, and gets the dark picture and the lock.
    const bool isNext = isStrong && _info.i32Floor == _curFloor, isWon = isStrong && _info.i32Floor < _curFloor;
    text_Floor->SetText(FloorInText(_info.i32Floor));
    _Text_State->SetText(
        Words(isNext ? "ListItem_InfinityTower.SetData.50.36" : "ListItem_InfinityTower.SetData.44.36"));
    TextColours::PaintNeed(_Text_State, isNext);
    image_Floor->SetSpriteName(isWon    ? ButtonPicture::OlderGolden
                               : isNext ? ButtonPicture::OlderRed
                                        : ButtonPicture::OlderDark);
    ShowPart(_ClearObject, isWon);
    ShowPart(_Text_State, !isWon); // _ClearObject says it
    ShowPart(_LockObject, !isStrong);
    ShowPart(_SelectObject, isSelected);
    // Nothing follows the highest floor, so its row has no line to a next one.
    ShowPart(_NextLine, _info.i32Floor != Game().imax_Floor);
}

// --- The details of the chosen floor

static bool HasEntries() {
    return EntriesInto(DungeonUITab::Training).Left > 0;
}
// Tells the player when no entry is left and then returns true, so callers stop on true.
static bool TellIfNoEntries() {
    if (HasEntries()) return false;
    ToastWords("UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR");
    return true;
}

void Control_TowerInfo::SetInfo(const Floor& row, int curFloor, bool bMaxClear) {
    // ClickConfirm and ClickSubdue use this row later; it points to the caller's row and isn't a
    // copy.
    textData_TowerInfo = &row;
    _TextExp[0]->SetText(ExpText(row.i64FirstClearEXP));
    _TextExp[1]->SetText(ExpText(row.i64AgainClearEXP));
    ShowMonsters(row);
    // A need of 0 means no limit worth showing, so the label is hidden.
    ShowPart(_Text_Level, row.i32RecommnedMyungHo > 0);
    _Text_Level->SetText(LevelOfPlaceText(row.i32RecommnedMyungHo));
    ShowRewardItems(_Arr_First_Reward, RewardThings::ForClearing(row.FirstRewards()));
    ShowRewardItems(_Arr_Again_Reward, RewardThings::ForClearing(row.AgainRewards()));

    const bool isReady = row.i32Floor == curFloor && IsGrownForPlace(row.i32RecommnedMyungHo);
    // The number alone can't tell that the highest floor is won, as no later one can become
    // current. With curFloor 100, floor 99 is won in any case, but floor 100 needs bMaxClear as
    // well, and then offers Btn_Subdue instead of Btn_Move.
    const bool isWon = row.i32Floor < curFloor || (isReady && bMaxClear);
    ShowPart(Btn_Move, !isWon);
    ShowPart(Btn_Subdue, isWon);
    ShowPart(Text_NoPotions, !isWon); // a floor that was won is never fought for again, so the note isn't needed
    SetUsable(Btn_Move, isReady && HasEntries());
    // The first obstacle that applies is named: an earlier floor, then the level, then the
    // entries. With curFloor 5, floor 6 names the floor before it even if the level is too low as
    // well.
    SetWhyDead(Btn_Move, Words(row.i32Floor > curFloor ? "Control_TowerInfo.FloorBefore"
                               : !isReady              ? "UI.LEVELUP_EVENT.ERROR.LACK_LEVEL"
                                                       : "UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"));
}
void Control_TowerInfo::ShowMonsters(const Floor& floor) {
    const auto monsters = floor.Monsters();
    // The loop runs over the places in the window: places without a monster are hidden, and
    // monsters beyond the last place aren't shown.
    for (int i = 0; i < _Arr_NPCInfo.Count(); ++i) {
        ShowPart(_Arr_NPCInfo[i], monsters.Has(i));
        if (!monsters.Has(i)) continue;
        // The number must be set before SetListItem, which reads it to choose the picture.
        _Arr_NPCInfo[i]->i32NPC_ID = monsters[i]->iNPC_Index;
        _Arr_NPCInfo[i]->SetListItem(monsters[i]->strIdle_Image, monsters[i]->GetNPCName(), monsters[i]->iNPC_Type);
    }
}
void ListItem_InfinityTower_NPCInfo::SetListItem(const std::string& strImg, const std::string& strName, int iGrade) {
    using Book = ListItem_NPCBook;
    const NpcType kind{iGrade};
    // iGrade is a kind of NPC, not a grade of the book, so it is translated first; kinds other
    // than these two count as unknown.
    const int grade = kind == NpcType::Monster ? Book::Common : kind == NpcType::FieldBoss ? Book::Boss : Book::Unknown;
    ShowNpcPicture(Image_NPC, i32NPC_ID, AtlasType::BundleIconAtlas, strImg);
    Text_NPC->SetText(strName);
    Text_Kind->SetText(Book::GradeTextSetting(grade));
    Image_Kind->SetColor(Book::GradeImageSetting(grade));
}

void Control_TowerInfo::UpdateCount(int iEnterCount) {
    const int ofAll = EntriesInto(DungeonUITab::Training).OfAll;
    // Both labels get the same numbers in different words, because entering and subduing draw on
    // the same entries.
    const auto write = [&](const Ref<Text>& label, const char* key) {
        label->SetText(TimesLeftText(iEnterCount, ofAll, Words(key)));
        TextColours::SetTextColor(enum_TextColor::White, label);
    };
    write(Text_Count_Go, "UICon_InfinityTower_Enter_Count");
    write(Text_Count_Subdue, "UICon_InfinityTower_Subdue_Count");
}
void Control_TowerInfo::ClickTab(Tab tab) {
    PaintTabs(Text_Tab, _SelectTab, tab);
    // The two parts exclude each other, so one tab's content never lies over the other's.
    ShowPart(Con_Info, tab == About);
    ShowPart(Con_Reward, tab == Rewards);
}

void Control_TowerInfo::ClickGo() {
    if (TellIfNoEntries()) return;
    const auto answer = [this](bool confirm, bool keepsGoing) {
        // The choice of the checkbox is kept only on a yes; a no leaves the earlier setting, with
        // which the box is filled next time.
        if (confirm) UICon_Confirm_InfinityTower::SetKeepsGoing(keepsGoing);
        ClickConfirm(confirm);
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("UICon_InfinityTower"),
                                          Words("SYSTEM.UI_MESSAGE.CAN_NOT_USE_HELTHPOTION_COLORED") +
                                              Words("UI.DUNGEON.INFINITE_TOWER.ENTER.CONFIRM"),
                                          TextDataHolder::GetTextData_Define()._strCheckBox_Text,
                                          Words("UI.ConFirm.Check"), UICon_Confirm_InfinityTower::KeepsGoing());
}
void Control_TowerInfo::ClickConfirm(bool confirm) {
    // A no ends here, and so does a yes before SetInfo has set a floor. The floor is read when the
    // answer comes, not when the question is asked.
    if (!confirm || !textData_TowerInfo) return;
    Game().networkMain->TowerEnter(textData_TowerInfo->i32Floor, TowerAction::Enter);
}
void Control_TowerInfo::ClickSubdue() {
    const auto tower = Object().GetComponentInParent<Control_Dungeon_InfinityTower>();
    // The entries are checked first, so the player is told about them even while no floor is
    // chosen. The window for skipping belongs to the page above, which is why it is searched for
    // among the parents.
    if (!TellIfNoEntries() && textData_TowerInfo) tower->uICon_InfinityTower_Skip->OpenUI(*textData_TowerInfo);
}
