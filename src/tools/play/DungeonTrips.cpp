/*
 * Finds the dungeon that belongs to a map in the tables, and works through the dungeon window
 * until its details are open. EntryOf turns the map into a tab, a kind, a number, a floor and a
 * card name, and the other steps go by these. PressTowards looks at the screen from the innermost
 * page outwards and presses the first thing that is not yet as the entry wants it. No progress is
 * stored, so it can go on from whatever is open.
 */
#include "tools/play/DungeonTrips.h"

#include "engine/Driver_Sight.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "protocol/enums/Dungeons.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/TowerTables.h"
#include "tools/play/Finger.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"
#include "ui/dungeons/DungeonDetail.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/UIManager.h"

namespace {
struct Entry {
    enum_DungeonMainTab Tab{};
    int Kind = -1; // of its sub tab; -1: the page has none
    int Number = 0, Floor = 0;
    std::string Name; // on its card; empty for the tower, whose page enters the next floor
};
// Searches the special dungeons, then the boss raids, then the tower, and takes the first row with
// that map. The card of a special dungeon bears the name of floor 1, so a map on floor 3 is also
// looked for under that name.
std::optional<Entry> EntryOf(int map) {
    const auto& all = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
    for (const auto& [number, floors] : all)
        for (const auto& [floor, row] : floors)
            if (row->iDungeon_MapID == map)
                return Entry{enum_DungeonMainTab{row->iDungeon_UIType}, row->iDungeon_Type, number, floor,
                             floors.Get(1)->strDungeon_MapName};
    for (const auto* row : TextDataHolder::GetTextData_BossRaidInfo().GetAllDungeonInfo())
        if (row->iMapIndex == map)
            return Entry{enum_DungeonMainTab::BossRaid, -1, row->iindex, row->iDungeon_Floor, row->strBoss_Name};
    for (const auto& [floor, row] : TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower)
        if (row->i32MapID == map) return Entry{.Tab = enum_DungeonMainTab::Training, .Floor = floor};
    return std::nullopt;
}
void PressMiddle(const SceneObject& object, const std::string& name) {
    Finger::Press(object.Rectangle()->ScreenBox().Center(), name);
}
Ref<DungeonDetail> OpenDetails() {
    if (!UIManager::instance) return {};
    for (const Ref<DungeonDetail>& details :
         UIManager::instance->Object().GetComponentsInChildren<DungeonDetail>(false))
        return details;
    return {};
}
} // namespace

bool DungeonTrips::Has(int map) {
    return EntryOf(map).has_value();
}
int DungeonTrips::GroundFor(int level) {
    const _TextData_SpecialDungeonInfo* best = nullptr;
    for (const auto& [number, floors] : *TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(0)) {
        const _TextData_SpecialDungeonInfo* row = floors.Get(1);
        // Equal hours stand for no closing time: 0 to 0 is accepted, 12 to 14 is passed over at
        // any hour.
        const bool isAlwaysOpen = row->iDungeon_StartH == row->iDungeon_EndH;
        if (!isAlwaysOpen || row->iDungeon_LimitLevel > level || row->iDungeon_Cost > Game().money) continue;
        // The highest level limit wins: at level 40, grounds for 20, 35 and 50 give the one for
        // 35. On a tie the earlier row stays.
        if (!best || row->iDungeon_LimitLevel > best->iDungeon_LimitLevel) best = row;
    }
    return best ? best->iDungeon_MapID : 0;
}

void DungeonTrips::PressTowards(int map) {
    const std::optional<Entry> entry = EntryOf(map);
    if (!entry) return;
    // The details come first, because once they are open the tabs and cards of the list no longer
    // matter.
    if (const Ref<DungeonDetail> details = OpenDetails()) {
        for (const Ref<DungeonSubTab>& tab : details->DungeonSubTab)
            if (IsShown(tab) && tab->iFloor == entry->Floor) return PressMiddle(tab->Object(), "the floor");
        // Without a visible tab for the floor nothing is pressed, and the list behind the details
        // is left alone.
        return;
    }
    const auto window = UIManager::instance->Find<UICon_Dungeon>(enum_UICon::UICon_Dungeon);
    if (!window || !IsShown(window)) {
        // The entry in the menu is tried before the button that opens the menu. If neither can be
        // pressed, the window in front is left.
        if (!Finger::PressSeen("Menu_Dungeon", "the dungeons") && !Finger::PressSeen("Button_Menu", "the menu"))
            Finger::LeaveWindow();
        return;
    }
    if (window->_MainTabType != entry->Tab)
        return PressMiddle(window->_MainTab[ToInt(entry->Tab)]->Object(), "a tab of the dungeons");
    // A kind that isn't in the list gives a negative place, and the step is skipped. That is how
    // pages without sub tabs, with kind -1, pass through.
    const int place = window->_List_SubTabType.IndexOf(entry->Kind);
    if (place >= 0 && window->_SubTab.Has(place) && !IsShown(window->_SubTabActive[place]))
        return PressMiddle(*window->_SubTab[place], "a kind of dungeons");
    const std::string card = entry->Name + " of UICon_Dungeon";
    // The tower has no card, so the way ends on its page. If BringIntoView returns true, this call
    // is over, and the card is pressed by a later one.
    if (entry->Name.empty() || BringIntoView(card) || Finger::PressSeen(card, entry->Name)) return;
    Input::Scroll({0, -3}, Input::ScreenSize() / 2); // the list has more cards
}
bool DungeonTrips::Leads(const SceneObject& button, int map) {
    const std::optional<Entry> entry = EntryOf(map);
    if (!entry) return false;
    // The tower's page enters the next floor by itself, so the tab is compared and the floor is
    // not.
    if (button.GetComponentInParent<Control_TowerInfo>()) return entry->Tab == enum_DungeonMainTab::Training;
    const Ref<DungeonDetail> details = button.GetComponentInParent<DungeonDetail>();
    return details && details->OpenDID == entry->Number && details->ClickedFloor == entry->Floor;
}
bool DungeonTrips::PressOut() {
    // The second name is tried only if the first button couldn't be pressed.
    return Finger::PressSeen("ExitButton", "the way out") || Finger::PressSeen("QuestDungeonExitButton", "the way out");
}
