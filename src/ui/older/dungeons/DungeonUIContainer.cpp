/*
 * Runs the older dungeon window: tabs, a list of dungeons with the time left in each, and the
 * items that the chosen one drops. Open shows a tab with the times already held and asks the
 * server for new ones. When news of times comes, ReceiveTimes adds them up for each dungeon, and
 * GetDataResult stores them and builds the current tab again. SpecialDungeonContainer holds the
 * tab, the times and the choice; a first press on a row fills DropItemContainer, a second opens
 * the details. The cave's tab replaces list and drops with traningCaveCon.
 */
#include "ui/older/dungeons/DungeonUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/Notices.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/widgets/EffectMaskSetting.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"

COMPONENT(ListItem_OlderDungeon, Component, FIELDS(BackImage, Image_Dungeon, Text_Name, Text_Days, Text_RemainT),
          ACTIONS(ClickDungeon))
COMPONENT(SpecialDungeonContainer, Component, FIELDS(ListItem_SpecialDungeon, SelectGlow), ACTIONS())
COMPONENT(ListItem_DungeonDropItem, Component, FIELDS(ItemIcon, Text_Name), ACTIONS())
COMPONENT(DropItemContainer, Component, FIELDS(ListItem_DungeonDropItem), ACTIONS())
COMPONENT(DungeonUIContainer, Component,
          FIELDS(TitleContainer, Image_TabActive, Button_Tab_EventDungeon, SpecialDungeonContainer, DropItemContainer,
                 DungeonContents, traningCaveCon),
          ACTIONS(ClickTab, Open, Close))

namespace {
// None for dungeons that this window doesn't list, such as those of castles and of all servers.
OlderDungeonTab TabOf(const _TextData_SpecialDungeonInfo& dungeon) {
    // Tested before the switch, so an event dungeon belongs to Events whatever its iDungeon_UIType
    // says.
    if (dungeon.iDungeon_Type == ToInt(DungeonUITab::Event)) return OlderDungeonTab::Events;
    switch (enum_DungeonMainTab{dungeon.iDungeon_UIType}) {
    case enum_DungeonMainTab::Special: return OlderDungeonTab::Special;
    case enum_DungeonMainTab::Boss: return OlderDungeonTab::Bosses;
    case enum_DungeonMainTab::MartialArts: return OlderDungeonTab::Contests;
    default: return OlderDungeonTab::None;
    }
}
// Null while there is no PlayUIManager. The listeners below can be called at such a time, so the
// result has to be tested.
Ref<DungeonUIContainer> OlderDungeons() {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    return root ? root->DungeonUIContainer_ : nullptr;
}
} // namespace

// --- The window

void DungeonUIContainer::Open() {
    if (const auto badges = OlderBadges()) badges->DungeonUIOpen();
    LendTopBar(TitleContainer);
    ShowPart(Button_Tab_EventDungeon, TextDataHolder::GetTextData_SpecialDungeonInfo().CheckEvent());
    ShowPart(DropItemContainer, false);
    // Set by the notice of new dungeons and taken back here, so it holds for one opening. That
    // opening keeps the last tab; otherwise Special is opened.
    const bool keepsTab = std::exchange(bUpdateData, false);
    const OlderDungeonTab tab = keepsTab ? SpecialDungeonContainer->CurTab : OlderDungeonTab::Special;
    // Otherwise the first one opens when the server has answered: GetDataResult.
    if (tab != OlderDungeonTab::None) ClickTab(tab);
    // The tab is already on view with the old times, so the player needn't wait. The answer builds
    // the list once more.
    Game().networkMain->GetDungeonInfo();
}
void DungeonUIContainer::Close() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}
void DungeonUIContainer::Disabled() {
    ShowPart(traningCaveCon, false); // so that it asks the server anew when the window opens again
}

void DungeonUIContainer::ClickTab(OlderDungeonTab tab) {
    // Stored for the cave as well, although its list isn't opened: GetDataResult reads it to know
    // that the cave is on view.
    SpecialDungeonContainer->CurTab = tab;
    PaintTabs(Image_TabActive, ToInt(tab));
    const bool isCave = tab == OlderDungeonTab::Cave;
    // The drops belong to a chosen dungeon, and opening a list clears that choice.
    ShowPart(DropItemContainer, false);
    ShowPart(SpecialDungeonContainer, !isCave);
    ShowPart(DungeonContents, !isCave);
    ShowPart(traningCaveCon, isCave);
    if (!isCave) SpecialDungeonContainer->Open(tab);
}

void DungeonUIContainer::GetDataResult(const Dictionary<int, uint32_t>& seconds) {
    // Stored even while the cave is on view, so that the next tab with a list has the new times.
    SpecialDungeonContainer->dic_SD_RemainT_Sec = seconds;
    const OlderDungeonTab tab = SpecialDungeonContainer->CurTab; // the player may have chosen another one by now
    // ClickTab builds the rows anew, which also drops the choice. The cave is left alone, since it
    // doesn't use this list.
    if (tab != OlderDungeonTab::Cave) ClickTab(tab == OlderDungeonTab::None ? OlderDungeonTab::Special : tab);
}
// Only leaves a mark for the next Open; a window already on view isn't rebuilt by this notice.
static const int dungeonsHaveOpened = Notices::Of(BadgeNews::NewDungeons).Add([] {
    if (const auto window = OlderDungeons()) window->bUpdateData = true;
});
// Serves both kinds of news, because either one changes the same sum. A hidden window is skipped:
// Open asks the server anyway.
static void ShowOlderTimes() {
    if (const auto window = OlderDungeons(); IsShown(window)) window->ReceiveTimes();
}
static const bool olderTimesHaveCome = News::Hears(Refresh::DungeonTimes, ShowOlderTimes);
static const bool olderMoreTimeHasCome = News::Hears(Refresh::ChargedTime, ShowOlderTimes);
void DungeonUIContainer::ReceiveTimes() {
    const GameMain& game = Game();
    Dictionary<int, uint32_t> seconds;
    for (const _TextData_SpecialDungeonInfo* dungeon : ::SpecialDungeonContainer::Dungeons()) {
        const int index = dungeon->iDungeon_Index;
        // The time left is the sum of both kinds: 3600 basic and 1800 charged seconds give 5400.
        seconds.Set(index, game.dic_SD_BasicRemainT_Sec.Get(index) + game.dic_SD_ChargeRemainT_Sec.Get(index));
    }
    GetDataResult(seconds);
}

// --- The list

List<const _TextData_SpecialDungeonInfo*> SpecialDungeonContainer::Dungeons() {
    List<const _TextData_SpecialDungeonInfo*> dungeons;
    // The first floor stands for the whole dungeon in the list. A dungeon without an entry for
    // FirstFloor is left out.
    for (const auto& [index, floors] :
         TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo)
        if (const auto* first = floors.Get(FirstFloor)) dungeons.Add(first);
    return dungeons;
}

void SpecialDungeonContainer::Open(OlderDungeonTab tab) {
    Chosen = 0;
    ShowPart(SelectGlow, false);
    SelectGlow->Object().SetParent(&Object()); // ShowRows copies rows, and the glow must not be copied with them
    List<const _TextData_SpecialDungeonInfo*> shown = Dungeons();
    // Dungeons for which TabOf gives None drop out here, because Open and GetDataResult don't open
    // a tab of None.
    shown.RemoveAll([tab](const auto* dungeon) { return TabOf(*dungeon) != tab; });
    ShowRows(ListItem_SpecialDungeon, shown.Count(), [&](int i, ListItem_OlderDungeon& row) {
        row.Show(*shown[i], dic_SD_RemainT_Sec.Get(shown[i]->iDungeon_Index));
    });
}

void SpecialDungeonContainer::Choose(ListItem_OlderDungeon& row) {
    // It may have opened since it was listed.
    if (const auto* dungeon = TextDataHolder::GetTextData_SpecialDungeonInfo().FirstFloorOf(row.DungeonIndex))
        row.Show(*dungeon, dic_SD_RemainT_Sec.Get(row.DungeonIndex));
    // Show has just renewed Closed where the dungeon was found, so a second press goes by the
    // present state and not by that of the listing. An empty Closed means that the dungeon is
    // open.
    if (row.DungeonIndex == Chosen) { // a second press opens the dungeon's details
        if (!row.Closed.empty()) return GameScreen::Toast(row.Closed);
        return UIManager::instance->Confirm_DungeonInfo(row.DungeonIndex);
    }
    Chosen = row.DungeonIndex;
    SelectGlow->_List_RectTr = row.BackImage;
    SelectGlow->Object().SetParent(&row.Object()); // so that it moves with the row when the list is scrolled
    ShowPart(SelectGlow, true);
    SelectGlow->MaskSetting();
    // Floors may share a drop list, and each number is kept once: floors with 7, 7 and 9 give 7
    // and 9.
    List<int> lists;
    for (const auto& [number, floor] :
         TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo.Get(row.DungeonIndex))
        if (!lists.Contains(floor->iDungeon_DropListID)) lists.Add(floor->iDungeon_DropListID);
    // The drops lie in the window and not in this list, so they are reached through it.
    if (const Ref<DungeonUIContainer> window = OlderDungeons()) window->DropItemContainer->Open(lists);
}

void ListItem_OlderDungeon::Show(const _TextData_SpecialDungeonInfo& dungeon, uint32_t seconds) {
    DungeonIndex = dungeon.iDungeon_Index;
    Image_Dungeon->SetSprite(UIManager::instance->GetSprite(dungeon.strDungeon_UIBg, AtlasType::BundleUIAtlas));
    Text_Name->SetText(dungeon.strDungeon_MapName);
    Text_Days->SetText(::SpecialDungeonContainer::DungeonUseDow(dungeon));
    // Kept as text, because Choose shows this reason to the player on a second press.
    Closed = WhyClosed(dungeon);
    SetPale(Image_Dungeon, !Closed.empty());
    // Being closed goes before the time: a dungeon with seconds left still says that it can't be
    // entered.
    if (!Closed.empty()) {
        Text_RemainT->SetText(Words("UI.DUNGEON.JOIN.IMPOSSIBLE"));
        return TextColours::PaintNeed(Text_RemainT, false);
    }
    // Zero seconds are written as NoneText and painted in the same way as a closed dungeon, but
    // the picture isn't made pale.
    const bool hasTime = seconds > 0;
    Text_RemainT->SetText(hasTime ? Words("UI.SPECIAL_DUNGEON.PLAY_TIME") + " " +
                                        TimeLeftText(seconds, TimeForm::InWordsLeft)
                                  : NoneText);
    TextColours::PaintNeed(Text_RemainT, hasTime);
}
void ListItem_OlderDungeon::ClickDungeon() {
    // The list is found through the row's parents, so copied rows need no link to it. Outside of a
    // list a press does nothing.
    if (const auto list = Object().GetComponentInParent<::SpecialDungeonContainer>()) list->Choose(*this);
}

std::string SpecialDungeonContainer::DungeonUseDow(const _TextData_SpecialDungeonInfo& row) {
    static constexpr const char* Week[]{
        // from Sunday on, each with the sign that ends it
        "SpecialDungeonContainer.DungeonUseDow.163.35", "SpecialDungeonContainer.DungeonUseDow.164.35",
        "SpecialDungeonContainer.DungeonUseDow.165.35", "SpecialDungeonContainer.DungeonUseDow.166.35",
        "SpecialDungeonContainer.DungeonUseDow.167.35", "SpecialDungeonContainer.DungeonUseDow.168.35",
        "SpecialDungeonContainer.DungeonUseDow.169.35"};
    std::string days;
    // The table counts days from 1 and the array from 0: day 1 reads Week[0], Sunday, and day 7
    // reads Week[6], Saturday. listDungeon_dow must hold only values from 1 to 7.
    for (const int day : row.listDungeon_dow) days += Words(Week[day - 1]);
    return days;
}

// --- What monsters drop there

// All items of these drop lists, each only once.
static List<int> DropsOf(const List<int>& lists) {
    // Keeps the order in which items first appear: lists with 5, 8 and 8, 3 give 5, 8, 3.
    List<int> items;
    for (int list : lists)
        for (int item : TextDataHolder::GetTextData_DropListInfo().ItemsOf(list))
            if (!items.Contains(item)) items.Add(item);
    return items;
}

void DropItemContainer::Open(const List<int>& lists) {
    const List<int> items = DropsOf(lists);
    // Without a single item the whole part is hidden, rather than shown empty.
    Object().SetActive(!items.Empty());
    ShowRows(ListItem_DungeonDropItem, items.Count(), [&](int i, ::ListItem_DungeonDropItem& row) {
        row.ItemIcon->SetItemIcon(items[i], 0, false);
        // The name is read without a test, so each item in a drop list needs its row in the item
        // table.
        row.Text_Name->SetText(
            TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[items[i]]->GetName(false));
    });
}
void DropItemContainer::Close() {
    Object().SetActive(false);
}
