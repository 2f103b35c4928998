/*
 * Fills the panel's rows for the open page: party members from the game's records, or quests taken
 * from the rows of the newer tracker, to which presses are passed on. Tabs, unfolding, becoming
 * visible and the listeners registered here all lead to ShowRows, which does nothing while the
 * panel is folded. Code that unfolds the panel therefore has to draw the rows afterwards. ClickTab
 * and ClickHide check whether the player may do this now, while StartSet and SetHide go past those
 * checks.
 */
#include "ui/older/screen/LeftTabUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/SocialRecords.h"
#include "map/MapManage.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/PartyRows.h"
#include "ui/hud/PartyTabUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/quests/ListItem_QuestTapCon.h"
#include "ui/quests/QuestTapCon.h"
#include "world/FieldNews.h"
#include "world/LifeBars.h"

COMPONENT(ListItem_LeftTabUI, Component, FIELDS(Text_QuestName, Text_Goal), ACTIONS(ClickListItem))
COMPONENT(ListItem_LeftTabParty, Component, FIELDS(Text_Name, Button_Leave, Text_Leave, Image_Job, Hp_Fill),
          ACTIONS(ClickLeave))
COMPONENT(LeftTabUIContainer, Component,
          FIELDS(Image_Hide, ani, Text_Title, Text_Invite, Text_None, TabCheckmark, InnerContainer, QuestCon, PartyCon,
                 Button_Invite, Button_Set, ListItem_LeftTabUI, ListItem_LeftTabParty),
          ACTIONS(ClickTab, ClickHide, ClickSet, ClickInvite))

namespace {
// On the maps of quizzes and in the training cave another panel stands here. Returns the one of these texts that tells
// so; null on other maps.
const char* WhyTaken(const char* inQuiz, const char* inCave) {
    return IsOnMap(enum_MapType::QuizMap) ? inQuiz : IsOnMap(enum_MapType::TrainingCave) ? inCave : nullptr;
}
Ref<QuestTapCon> Tracker() {
    const Ref<BaseScreenUI> screen = MainScreen();
    // Null without a main screen; ShowRows then leaves the quest rows as they are.
    return screen ? screen->questTapCon : nullptr;
}
Ref<PartyTabUIContainer> PartyTab() {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen ? screen->PartyTabUIContainer_ : nullptr;
}
} // namespace

// --- Rows

void ListItem_LeftTabUI::Show(const Ref<ListItem_QuestTapCon>& quest) {
    // Kept so that a press can go to the tracker's own row. Null is stored, too, so a hidden row
    // doesn't hold on to its last quest.
    tracked = quest;
    ShowPart(&Object(), quest != nullptr);
    if (!quest) return;
    Text_QuestName->SetText(quest->Title());
    Text_Goal->SetText(quest->Goals());
}
void ListItem_LeftTabUI::ClickListItem() {
    if (tracked) tracked->ClickListItem();
}

void ListItem_LeftTabParty::Show(uint32_t character, const PartyMember& member) {
    // ClickLeave learns from this whose row was pressed.
    shown = character;
    ShowPart(&Object(), true);
    Text_Name->SetText(PartyRows::NameOf(character, member));
    Text_Leave->SetText(PartyRows::LeaveText(character));
    ShowPart(Button_Leave, PartyRows::CanLeave(character));
    PartyRows::ShowIcon(Image_Job, member);
    FillMemberLife(Hp_Fill, member.HP);
}
void ListItem_LeftTabParty::ClickLeave() {
    PartyRows::Leave(shown);
}

void LeftTabUIContainer::ShowRows() {
    if (isFolded) return;
    if (page == PartyPage)
        ShowParty();
    else if (const auto tracker = Tracker())
        ShowQuests(*tracker);
}
void LeftTabUIContainer::ShowParty() {
    int next = 0;
    // Members beyond the number of rows are left out, and the second loop hides the rows that
    // nobody took. With 3 members and 5 rows, rows 0 to 2 are filled and rows 3 and 4 hidden.
    for (const auto& [character, member] : Game().dicPartyMember)
        if (ListItem_LeftTabParty.Has(next)) ListItem_LeftTabParty[next++]->Show(character, *member);
    for (; next < ListItem_LeftTabParty.Count(); ++next) ShowPart(ListItem_LeftTabParty[next], false);
    ShowPart(Text_None, false);
    // Without a party the button shows as well, since it then founds one.
    ShowPart(Button_Invite, Game().PartyState_ == PartyState::None || PartyTabUIContainer::CanInvite());
    // members who don't lead can press it, too, and are told why not
    SetLit(Button_Set, Game().PartyState_ == PartyState::PartyLeader);
    Text_Invite->SetText(PartyTabUIContainer::CreateOrInviteText());
}
void LeftTabUIContainer::ShowQuests(QuestTapCon& tracker) {
    // ShowRows has already sent PartyPage elsewhere, so the last case stands for ClanPage.
    const auto& rows = page == StoryPage    ? tracker.ListItem_QuestTapCon
                       : page == RegionPage ? tracker.ListItem_RequestTapCon
                                            : tracker.ListItem_MunpaTapCon;
    int next = 0;
    // Rows that the tracker hides are skipped without a gap: if its first and third rows are
    // shown, they fill rows 0 and 1 here. The count next is then 2; if it stays 0, Text_None
    // appears.
    for (const Ref<ListItem_QuestTapCon>& quest : rows)
        if (IsShown(quest) && ListItem_LeftTabUI.Has(next)) ListItem_LeftTabUI[next++]->Show(quest);
    ShowPart(Text_None, next == 0);
    for (; next < ListItem_LeftTabUI.Count(); ++next) ListItem_LeftTabUI[next]->Show(nullptr);
}

static void ShowOlderRows() {
    if (const auto panel = OpenedOlder(&PlayUIManager::LeftTabUIContainer_)) panel->ShowRows();
}
static const bool olderRowsFollowParty = News::Hears(Refresh::Party, ShowOlderRows);
// Initialising this array makes the registrations at program start. The listeners ignore which
// member changed and draw the whole page anew.
static const int olderRowsFollow[] = {
    QuestTapCon::RowsChanged.Add(ShowOlderRows),
    FieldNews::PartyLifeChanged.Add([](const PartyMember&) { ShowOlderRows(); }),
    FieldNews::PartyMemberMoved.Add([](uint32_t) { ShowOlderRows(); }),
};

// --- Opening and closing

void LeftTabUIContainer::Created() {
    // The contents stay visible while the panel slides shut and are hidden here at the end.
    // isFolded is read at that moment, so a panel unfolded again in the meantime keeps its
    // contents.
    ani->Ended.Add([this] { InnerContainer->SetActive(!isFolded); });
}
void LeftTabUIContainer::Enabled() {
    InnerContainer->SetActive(!isFolded); // it may have been hidden on its way
    ShowRows();
}

void LeftTabUIContainer::Fold(bool on) {
    // Worked out before isFolded changes. Without a change, or while the panel is hidden, nothing
    // slides and no end of a slide would hide the contents, so they are switched at once below.
    const bool slides = on != isFolded && ani->Object().ActiveInHierarchy();
    isFolded = on;
    InnerContainer->SetActive(!on || slides);
    if (slides) ani->Play(on ? "LeftMenuSlideClose" : "LeftMenuSlideOpen");
    Image_Hide->SetSpriteName(on ? "Icon_arrow_Main_Off" : "Icon_arrow_Main_On");
    Image_Hide->Object().SetLocalRotation(Quaternion::Euler(0, 0, on ? 0.f : 180.f));
}
void LeftTabUIContainer::StartSet() {
    ShowTab(StoryPage); // also in the training cave, where the player can't choose this tab
}

void LeftTabUIContainer::ClickTab(int iTab) {
    // The story tab is exempt from this check, but not from the next one about the map.
    if (iTab != StoryPage && !IsPastTheIsland()) return OlderToast("LeftTabUIContainer.ClickTab.64.73");
    if (const char* why = WhyTaken("LeftTabUIContainer.ClickTab.72.81", "LeftTabUIContainer.ClickTab.77.81"))
        return OlderToast(why);
    // ShowTab uses the number as an index into its titles, so numbers outside the enum are dropped
    // here.
    if (iTab >= StoryPage && iTab <= PartyPage) ShowTab(iTab);
}
void LeftTabUIContainer::ShowTab(int iTab) {
    static const char* const titles[] = {"LeftTabUIContainer.ClickTab.112.59", "LeftTabUIContainer.ClickTab.113.55",
                                         "LeftTabUIContainer.ClickTab.114.57", "LeftTabUIContainer.ClickTab.98.31"};
    // The page has to be set and the panel unfolded before ShowRows below, which reads the page
    // and returns early while folded.
    page = iTab;
    PaintTabs(TabCheckmark, iTab);
    Fold(false);
    Text_Title->SetText(GameMain::GetAutoTranslate(titles[iTab]));
    ShowPart(QuestCon, iTab != PartyPage);
    ShowPart(PartyCon, iTab == PartyPage);
    ShowRows();
}

void LeftTabUIContainer::ClickHide() {
    if (!IsPastTheIsland()) return OlderToast("LeftTabUIContainer.ClickHide.123.73");
    // Folding is allowed on these maps, too; unfolding isn't, because another panel stands in this
    // place.
    if (!isFolded) return Fold(true);
    if (const char* why = WhyTaken("LeftTabUIContainer.ClickHide.138.85", "LeftTabUIContainer.ClickHide.142.85"))
        return OlderToast(why);
    Fold(false);
    ShowRows();
}
void LeftTabUIContainer::SetHide() {
    Fold(true);
}

void LeftTabUIContainer::ClickSet() {
    // A press counts only while the party page is open and unfolded.
    if (const auto party = PartyTab(); party && !isFolded && page == PartyPage) party->ClickOption();
}
void LeftTabUIContainer::ClickInvite() {
    if (const auto party = PartyTab()) party->ClickCreateOrInvite();
}
