/*
 * Shows one page of the window at a time and fills it when it is chosen. ClickPage keeps the page
 * in page and passes control to the choice of grades, to the joining of talismans, to the mounts
 * with their own joining, or to the sets. Together with SelectedGrade, page tells Refresh what has
 * to be drawn again when items change. Functions registered at program start bring such changes
 * in, and they act only while the window is open.
 */
#include "ui/older/talismans/BuJeogUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/RideRules.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/Growth.h"
#include "requests/NetworkMain.h"
#include "requests/Talismans.h"
#include "tables/growth/OlderCollections.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/make/UICon_Confirm_ItemMaking.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(BuJeogUIContainer, Component,
          FIELDS(TitleContainer, GradeListContainer, FavoritesContainer, SelectGradeList, Checkmarks, Pages,
                 ListByGrade, Button_Back, Button_GetOffHorse, Text_NoTalismans, Text_HowToUse, Image_AutoUse,
                 ListItem_BuJeog, ListItem_Horse_F, ListItem_Collection, CombineCon, HorseCombineCon),
          ACTIONS(Open, Close, CallUIAllOff, ClickPage, SelectGrade, ClickBack, ClickGetOffHorse, ClickAutoUse))

static const bool talismansFollow = News::Hears(Refresh::Items, [] {
    if (const auto window = OpenedOlder(&PlayUIManager::BuJeogUIContainer_)) window->Refresh();
});
// The mark for automatic use is drawn from the setting, so it also follows changes that were made
// outside this window.
static const bool automaticUseFollows = News::Hears(Refresh::Settings, [] {
    if (const auto window = OpenedOlder(&PlayUIManager::BuJeogUIContainer_)) window->ShowAutoUse();
});
static void ListTalismansAnew(int /*item*/) {
    const auto window = OpenedOlder(&PlayUIManager::BuJeogUIContainer_);
    // in the next frame, since a talisman that ends still counts now
    if (window) window->After("Refresh", 0, [window] { window->Refresh(); });
}
// The start and the end of an effect both lead to the same new listing.
static const int talismansWork[] = {FieldNews::OwnItemWorks.Add(ListTalismansAnew),
                                    FieldNews::OwnItemEnds.Add(ListTalismansAnew)};

void BuJeogUIContainer::Open() {
    LendTopBar(TitleContainer);
    ShowAutoUse();
    SelectedGrade = NoGrade;
    ClickPage(Talismans);
}
void BuJeogUIContainer::Close() {
    // CallUIAllOff doesn't give the top bar back, so this has to happen here.
    LendTopBar(nullptr);
    CallUIAllOff();
}
void BuJeogUIContainer::CallUIAllOff() {
    // The results are put away with the window, or they would still lie over the page when it is
    // opened again. Closing a result that isn't open does nothing.
    CombineCon->Result->Close();
    ShowPart(HorseCombineCon->ResultPanel, false);
    UICon::GoOutOfView(Object());
}

// Also serves to draw the current page anew, as the joining of mounts does. A chosen 2 shows only
// Pages[2], lists the mounts to ride and then opens the joining on that same page.
void BuJeogUIContainer::ClickPage(int chosen) {
    page = chosen;
    PaintTabs(Checkmarks, page);
    for (int i = 0; i < Pages.Count(); ++i) ShowPart(Pages[i], i == page);
    switch (page) {
    case Talismans: return ClickBack();
    case Joining: return CombineCon->Open();
    case Mounts: ListMounts(); return HorseCombineCon->Open();
    default: return ListSets();
    }
}
void BuJeogUIContainer::Refresh() {
    // While the player is choosing a grade, no talismans are listed and nothing has to be drawn.
    if (page == Talismans && SelectedGrade != NoGrade) SelectGrade(SelectedGrade);
    // A running joining keeps its page as it is until the player has seen the last result.
    if (page == Joining && !CombineCon->IsJoining()) CombineCon->Open();
}

// --- Talismans

void BuJeogUIContainer::ClickBack() {
    // Without this, the next Refresh would open the list of the old grade again.
    SelectedGrade = NoGrade;
    ShowPart(SelectGradeList, true);
    ShowPart(ListByGrade, false);
    ShowPart(Text_NoTalismans, false);
    ShowPart(Text_HowToUse, false);
    ShowPart(Button_Back, false);
}
// Lists the talismans of the grade from the table, whether the player has them or not. Refresh
// comes through here too, so it also sets the scroll position anew.
void BuJeogUIContainer::SelectGrade(int iGrade) {
    SelectedGrade = iGrade;
    ShowPart(Button_Back, true);
    ShowPart(SelectGradeList, false);
    ShowPart(ListByGrade, true);
    List<int> talismans;
    for (const auto& [item, row] : GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo)
        if (row->iBuJeog_Grade == iGrade) talismans.Add(item);
    ShowRows(ListItem_BuJeog, talismans.Count(), [&](int i, ::ListItem_BuJeog& row) { row.Show(talismans[i]); });
    ShowPart(Text_NoTalismans, talismans.Empty());
    ShowPart(Text_HowToUse, !talismans.Empty());
    ListByGrade->SetVerticalPosition(1);
}
void BuJeogUIContainer::Use(int talisman) {
    // Looked up at the press, not when the row was drawn. A talisman that has been used up since
    // then gives 0, and the player gets a message instead.
    const uint64_t unique = Game().CheckInvenItemUniuqe(talisman);
    if (unique == 0) return OlderToast("BuJeogUIContainer.Use.1.1");
    MainScreen()->EquipAndUse(unique);
}

void BuJeogUIContainer::ClickAutoUse() {
    TalismanUse::BujeogAutoUse(!TalismanUse::IsAutomatic);
}
void BuJeogUIContainer::ShowAutoUse() {
    ShowPart(Image_AutoUse, TalismanUse::IsAutomatic);
}

// --- Mounts

static constexpr float GettingOn = 0.5f; // seconds until the character sits on the mount, or has got off

int BuJeogUIContainer::RiddenMount() {
    return TabletOfLook();
}
// Goes through the table rather than the held mounts, so the list keeps the table's order.
List<int> BuJeogUIContainer::OwnMounts() {
    List<int> mounts;
    for (const auto& [mount, row] : GetTextData_HorseInfo().m_dicTextData_HorseInfo)
        if (Game().dicMapae_HoldData.Contains(mount)) mounts.Add(mount);
    return mounts;
}
void BuJeogUIContainer::ListMounts() {
    const List<int> mounts = OwnMounts();
    ShowRows(ListItem_Horse_F, mounts.Count(), [&](int i, ::ListItem_Horse& row) { row.Show(mounts[i]); });
    SetUsable(Button_GetOffHorse, OwnCharacter()->IsHorse());
}
// Changes the rows in place, because listing anew would give the new mount away before its card is
// turned. With rows 3, 4 and 5, unseen 5 and mount 4 gone, 3 is drawn again, 4 is hidden and 5
// stays as it was.
void BuJeogUIContainer::ShowLeftMounts(int unseen) {
    for (const auto& row : ListItem_Horse_F)
        if (IsShown(row) && row->HIdx != unseen) {
            if (Game().dicMapae_HoldData.Contains(row->HIdx))
                row->Show(row->HIdx);
            else
                ShowPart(row, false);
        }
}
// The first place for tablets needs a mount, since without it nobody can ride. Once it is taken, other mounts only
// change the looks of the first.
void BuJeogUIContainer::Ride(int mount) {
    const List<int>& places = Game().listMapae_RegistData;
    // An empty list and a 0 in the first place both mean that the place is free. Places {0, 7}
    // lead to ENUM_MAPAE_EQUIP, {4} to ENUM_MAPAE_EQUIP_SKIN.
    const bool isFirst = places.Empty() || places[0] == 0;
    const auto type =
        isFirst ? ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_EQUIP : ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_EQUIP_SKIN;
    const auto getOn = [this] {
        if (!OwnCharacter()->IsHorse()) Game().PlayUIManager_->HorseRide();
        // ListMounts reads IsHorse for the button to get off. Right after the order the character
        // isn't riding yet, and the button would stay locked.
        After("ListMounts", GettingOn, [this] { ListMounts(); });
    };
    // The character already has these looks, so there is nothing to ask the server for.
    if (RiddenMount() == mount) return getOn();
    Requests::Ask(
        *this, [&] { Game().networkMain->RegistMapae(ToInt(type), mount, 0); },
        [getOn](RequestEnd how) {
            // Any other end of the request leaves the character and the list as they are. getOn is
            // held as a copy, since Ride has returned by the time the answer comes.
            if (how == RequestEnd::Answered) getOn();
        });
}
void BuJeogUIContainer::ClickGetOffHorse() {
    if (OwnCharacter()->IsHorse()) Game().networkMain->SendRide(RideOrder::GetOff);
    // Waits for the same reason as in Ride: before the character has got off, the button would
    // still be usable.
    After("ListMounts", GettingOn, [this] { ListMounts(); });
}

// --- Sets of mounts

void BuJeogUIContainer::ListSets() {
    const List<int> sets = GetTextData_CollectionInfo().m_dicTextData_CollectionInfo.Keys();
    ShowRows(ListItem_Collection, sets.Count(), [&](int i, ::ListItem_Collection& row) {
        const int collectionIdx = sets[i];
        row.SetCollectionListItem(collectionIdx);
    });
}
