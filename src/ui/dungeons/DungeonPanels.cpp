/*
 * Fills the lists of dungeons and handles the buttons on their cards. Open sends the request, and
 * GetDataResult, run on the answer, collects the dungeons and sets the length of the scroll list;
 * the cards are then filled by index through SetListItem. The kinds differ in the virtual methods
 * that these shared steps call, and raids replace more of them because their rows have another
 * type. The chosen difficulty is kept in the preferences, not in the panel, so cards and details
 * read it from there.
 */
#include "ui/dungeons/DungeonPanels.h"

#include "engine/Preferences.h"
#include "engine/SceneObject.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/DungeonCard.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/InfinitScroll_Horizontal.h"
#include "ui/framework/UIManager.h"

COMPONENT(DungeonPanel, UICon, FIELDS(_infinitScroll_Horizontal), ACTIONS())
COMPONENT(Control_Dungeon_Special, DungeonPanel, FIELDS(), ACTIONS())
COMPONENT(Control_Dungeon_Boss, DungeonPanel, FIELDS(), ACTIONS())
COMPONENT(Control_Dungeon_Event, DungeonPanel, FIELDS(), ACTIONS())
COMPONENT(Control_Dungeon_Cooperate, DungeonPanel, FIELDS(), ACTIONS())
COMPONENT(Control_Dungeon_Lawnessless, DungeonPanel, FIELDS(), ACTIONS())
COMPONENT(Control_Dungeon_DPSDungeon, DungeonPanel, FIELDS(), ACTIONS())
COMPONENT(Control_Dungeon_WaveDungeon, DungeonPanel, FIELDS(), ACTIONS())
COMPONENT(Control_Dungeon_TransformSujib, DungeonPanel, FIELDS(), ACTIONS())
COMPONENT(Control_Dungeon_BossRaid, DungeonPanel, FIELDS(), ACTIONS())

// --- The list

void DungeonPanel::Open() {
    UICon::Open();
    AskServer();
}
void DungeonPanel::AskServer() {
    Game().networkMain->GetDungeonInfo();
}
void DungeonPanel::GetDataResult() {
    // The list must be filled before the scroll list gets its length, since SetListItem looks up
    // the cards' dungeons in it by index.
    _List_DungeonData = Dungeons();
    _infinitScroll_Horizontal->ScrollListSet(_List_DungeonData.Count());
    const auto window = UIManager::instance->Find<UICon_Dungeon>(enum_UICon::UICon_Dungeon);
    const int wanted = window ? window->OpenedFromDogamIdx : 0;
    if (wanted == 0) return;
    // Reset before the details open, so that the next answer from the server doesn't open them
    // again.
    window->OpenedFromDogamIdx = 0;
    DungeonInfoOpen(wanted, Difficulty(wanted));
}
// Leaves out dungeons without a row for the first floor, as FloorToTell needs that row and their
// cards would be hidden. The list is empty if the table has nothing of this kind.
List<int> DungeonPanel::Dungeons() const {
    List<int> dungeons;
    if (const auto* all = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(ToInt(kind)))
        for (const auto& [dungeon, floors] : *all)
            if (floors.Contains(FirstFloor)) dungeons.Add(dungeon);
    return dungeons;
}

void DungeonPanel::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto card = listItem.As<DungeonCard>();
    if (!card || !_List_DungeonData.Has(listArr)) return;
    SetListItem(*card, _List_DungeonData[listArr]);
    FitCards();
}
// Needs two passes, because the greatest height is known only after all shown cards have been
// measured: heights of 120, 180 and 150 make all three 180. Hidden cards are skipped, so their old
// content can't stretch the others.
void DungeonPanel::FitCards() {
    float height = 0;
    for (const Ref<ListItem>& row : _infinitScroll_Horizontal->list_ListItem)
        if (const auto card = row.As<DungeonCard>(); IsShown(card)) height = std::max(height, card->LinesHeight());
    for (const Ref<ListItem>& row : _infinitScroll_Horizontal->list_ListItem)
        if (const auto card = row.As<DungeonCard>(); IsShown(card)) card->FitCard(height);
}
void DungeonPanel::UpdateUI() {
    for (const Ref<ListItem>& row : _infinitScroll_Horizontal->list_ListItem)
        if (IsShown(row)) SetListItem(row->ListArr, row, false, 0);
}

// --- Difficulties

bool DungeonPanel::HasDifficulties(int dungeon) const {
    return TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonDifficultyChange(dungeon);
}
std::string DungeonPanel::DifficultyKey(int dungeon) const {
    // The choice is stored on the device under this key, as "DungeonIndex12" for dungeon 12.
    // Another key would make the players' earlier choices unreachable.
    return "DungeonIndex" + std::to_string(dungeon);
}
int DungeonPanel::Difficulty(int dungeon) const {
    // A stored value is ignored if the dungeon has no difficulties. It isn't compared with the
    // table, so callers must expect that no floor has it.
    return HasDifficulties(dungeon) ? Preferences().GetInt(DifficultyKey(dungeon), 0) : 0;
}
bool DungeonPanel::HasFloors(int dungeon, int difficulty) const {
    return FloorWith(ToInt(kind), dungeon, difficulty);
}
void DungeonPanel::ClickDifficultyChange(DungeonCard& card) {
    if (!HasDifficulties(card.SDID)) return;
    DoublePress::Switches(); // many have two
    const int harder = card._iDifficulty + 1;
    // Goes up by one and back to 0 after the hardest: with difficulties 0 to 2, the clicks give 1,
    // 2, 0. It must be stored before SetListItem, which reads it back through Difficulty.
    Preferences().SetInt(DifficultyKey(card.SDID), HasFloors(card.SDID, harder) ? harder : 0);
    SetListItem(card, card.SDID);
}

// --- Details, drops, and items that give more time

void DungeonPanel::DungeonInfoOpen(int id, int iDifficulty) {
    UIManager::instance->Confirm_DungeonInfo(id, iDifficulty);
}
static const _TextData_SpecialDungeonInfo* LastFloorOf(const DungeonCard& card) {
    return TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.Get(card.SDID);
}
void DungeonPanel::ClickRewardList(const DungeonCard& card) {
    const auto* floor = FloorWith(ToInt(kind), card.SDID, card._iDifficulty);
    // If no floor has the card's difficulty, the last floor's drops are listed; without that row
    // either, the click does nothing.
    if (!floor) floor = LastFloorOf(card);
    if (floor) UIManager::instance->Confirm_DropItem(floor->iDungeon_DropListID);
}
void DungeonPanel::ShowDropsOfLastFloor(const DungeonCard& card) {
    if (const auto* last = LastFloorOf(card)) UIManager::instance->Confirm_DropItemCooperate(last->iDungeon_Index);
}
void Control_Dungeon_DPSDungeon::ClickRewardList(const DungeonCard&) {
    UIManager::instance->Confirm_DPSDungeonRankList();
}
void Control_Dungeon_WaveDungeon::ClickRewardList(const DungeonCard&) {
    UIManager::instance->Confirm_WaveDungeonRankingList();
}
void DungeonPanel::ChargeTime(const Ref<DungeonCard>& card) {
    // The block comes before Ask, so that no item is used up on the world server, except in lists
    // that override CanChargeInWorld.
    if (Game().IsWorldServer() && !CanChargeInWorld()) return UIManager::instance->WorldBlockedAlarm();
    card->Charge.Ask();
}

// --- Boss raids

void Control_Dungeon_BossRaid::AskServer() {
    Game().networkMain->BossRaidInfo();
}
List<int> Control_Dungeon_BossRaid::Dungeons() const {
    List<int> raids;
    // The rows of all floors come in one sequence, so the test for the first floor keeps a raid's
    // higher floors from adding more cards.
    for (const _TextData_BossRaidInfo* floor : TextDataHolder::GetTextData_BossRaidInfo().GetAllDungeonInfo())
        if (floor->iDungeon_Floor == FirstFloor) raids.Add(floor->iindex);
    return raids;
}
bool Control_Dungeon_BossRaid::HasDifficulties(int dungeon) const {
    return TextDataHolder::GetTextData_BossRaidInfo().GetDungeonDifficultyChange(dungeon);
}
bool Control_Dungeon_BossRaid::HasFloors(int dungeon, int difficulty) const {
    return TextDataHolder::GetTextData_BossRaidInfo().GetDungeonInfoByDifficulty(dungeon, difficulty);
}
std::string Control_Dungeon_BossRaid::DifficultyKey(int dungeon) const {
    // A prefix of its own keeps raid 12 from sharing its stored difficulty with dungeon 12.
    return "BossRaid" + std::to_string(dungeon);
}
void Control_Dungeon_BossRaid::DungeonInfoOpen(int id, int iDifficulty) {
    UIManager::instance->Confirm_BossRaidInfo(id, iDifficulty);
}
void Control_Dungeon_BossRaid::ClickRewardList(const DungeonCard& card) {
    const auto* floor =
        TextDataHolder::GetTextData_BossRaidInfo().GetDungeonInfoByDifficulty(card.SDID, card._iDifficulty);
    if (!floor) floor = TextDataHolder::GetTextData_BossRaidInfo().m_dic_BossRaidDungeon_LastFloor.Get(card.SDID);
    if (floor) UIManager::instance->Confirm_DropItem(floor->iDungeon_DropListID);
}
