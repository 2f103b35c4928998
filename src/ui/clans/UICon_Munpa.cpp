/*
 * Runs the clan's window as a row of tabs over a set of pages. MainTabs chooses one of two tables
 * by whether the player has a clan, and a tab's number is the index for its label, its frame and
 * its page alike. Opening, clicking and refreshing all lead to _ClickMainTab, which hides the old
 * page, opens the new one and then sets the badges. iCurTab is the state they share. The
 * registrations before the tables tie each kind of change in the game's state to the parts of the
 * window that show it.
 */
#include "ui/clans/UICon_Munpa.h"

#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanRecords.h"
#include "game/state/ClanMatters.h"
#include "game/state/OwnClanData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "ui/clans/Control_AddTool.h"
#include "ui/clans/Control_BangpaBuff_Use.h"
#include "ui/clans/Control_Buff_Auction.h"
#include "ui/clans/Control_Donation.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/MunpaBuffCon.h"
#include "ui/clans/MunpaBuffInfoCon.h"
#include "ui/clans/MunpaFoundationCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/MunpaListCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/MunpaMissionCon.h"
#include "ui/clans/MunpaRaidCon.h"
#include "ui/clans/StationCon.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Munpa, UICon,
          FIELDS(MunpaInfoCon, MunpaFoundationCon, MunpaListCon, MemberListCon, Control_AddTool, MunpaBuffCon,
                 MunpaBuffInfoCon, MunpaMissionCon, GuildArmoryCon, MunpaRaidCon, MunpaManageCon, Text_MainTab,
                 Img_MainTabSelected, _obj_Badge_Parent_Accept_Join, _obj_Badge_Parent_Mission_Clear,
                 _obj_Badge_Parent_Munpa_Info, _obj_Badge_Parent_Donation, Text_FoundingLock),
          ACTIONS(ClickMainTab, Close))

static const bool munpaHasDots = WindowKinds::RefreshesWith<UICon_Munpa>(
    Refresh::Badges, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) { window.Update_Badge(); });
// These constants are never read; they exist so that their initializers register the handlers
// while the program's statics are set up.
static const bool membersAreFriends = WindowKinds::RefreshesWith<UICon_Munpa>(
    Refresh::People, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) { window.MemberListCon->ShowChanges(); });
// The weekly ranking on the information page is drawn from the members too, so both pages have to
// follow.
static const bool munpaListsMembers =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::ClanMembers, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.MemberListCon->SetMunpaMemberListData();
        window.MunpaInfoCon->SetWeeklyRankList();
    });
static const bool munpaCountsGifts =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::ClanGifts, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.MemberListCon->ShowChanges();
        window.MemberListCon->SetWeeklyReward(Game().munpa_Contribute);
        window.MunpaInfoCon->SetWeeklyRankList();
    });
static const bool munpaShowsTies = WindowKinds::RefreshesWith<UICon_Munpa>(
    Refresh::ClanTies, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) { window.MunpaInfoCon->UpdateAllianceTab(); });
static const bool pricesFollowMoney =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::ClanCoins, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.MunpaBuffInfoCon->UpdateCurrentBuffInfo(); // the colours of its prices
        // The choice of days is checked only while it is really on screen, which includes its
        // parents being active.
        if (const auto& days = window.MunpaBuffInfoCon->control_Buy; days->Object().ActiveInHierarchy())
            days->GoodsCheck();
        window.MunpaBuffCon->_Control_Buff_Auction->FollowClanMoney();
        window.GuildArmoryCon->FollowClanMoney();
    });
// Follows the player's own coins, whereas pricesFollowMoney follows the clan's. Both parts are
// refreshed only while shown.
static const bool followsOwnMoney =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::Coins, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        if (IsShown(window.MunpaFoundationCon)) window.MunpaFoundationCon->ShowTerms();
        if (const auto& gifts = window.MunpaInfoCon->Control_Donation; IsShown(gifts))
            gifts->SetRemain(MyMunpaData().iRemainDonateCnt);
    });
static const bool followsLevel =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::Level, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.ShowFoundingLock();
        window.MunpaFoundationCon->ShowTerms();
    });
static const bool munpaShowsBuffs =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::ClanBuffs, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.MunpaBuffInfoCon->UpdateCurrentBuffInfo();
    });

namespace {
void OpenManagement(const UICon_Munpa& clan) {
    // The station list is requested only while none is held; otherwise the page is filled from
    // what is there. The page opens in both cases, without waiting for the answer.
    if (Game().dicStation_Data.Empty())
        Game().networkMain->Station_RequestList();
    else
        clan.MunpaManageCon->StationCon->ShowList();
    clan.MunpaManageCon->Open();
}

struct MainTab {
    // Kept as a key because the tables are constants; Open looks up the words when it labels the
    // tabs.
    const char* Name; // the key of a text
    // The lambdas in the tables capture nothing, so they convert to plain function pointers. They
    // get the window as an argument instead.
    void (*OpenPage)(const UICon_Munpa& clan);
};
// The enum value is the index: Members is 2, and entry 2 opens MemberListCon. A new page needs its
// place in both the enum and this table.
constexpr MainTab tabsOfMembers[] = {
    // In the order of UICon_Munpa::Tab.
    {"UI.Bangpa.Information", [](const UICon_Munpa& clan) { clan.MunpaInfoCon->Open(); }},
    {"UI.Bangpa.Bangpa.Rank", [](const UICon_Munpa& clan) { clan.MunpaListCon->Open(MunpaListType::Rank); }},
    {"UI.Bangpa.User", [](const UICon_Munpa& clan) { clan.MemberListCon->Open(); }},
    {"UI.MUNPA.QUEST", [](const UICon_Munpa& clan) { clan.MunpaMissionCon->Open(); }},
    {"UICon_Munpa.Open.100.36", [](const UICon_Munpa& clan) { clan.MunpaBuffInfoCon->Open(); }},
    {"UI.MUNPA.GuildArmory.Title.1", [](const UICon_Munpa& clan) { clan.GuildArmoryCon->Open(); }},
    {"UI.MUNPA.MAIN_TAB.RAID", [](const UICon_Munpa& clan) { clan.MunpaRaidCon->Open(); }},
    {"UI.Bangpa.Approval.Management", OpenManagement},
};
// The same number means another page here: 2 is the player's applications, not the members. Three
// entries share MunpaListCon and differ only in the kind of list.
constexpr MainTab tabsOfStrangers[] = {
    // In the order of UICon_Munpa::StrangersTab.
    {"UI.Bangpa.Recommend.Fame", [](const UICon_Munpa& clan) { clan.MunpaListCon->Open(MunpaListType::Recommend); }},
    {"UI.Bangpa.Bangpa.Rank", [](const UICon_Munpa& clan) { clan.MunpaListCon->Open(MunpaListType::Rank); }},
    {"UI.Bangpa.Application.List", [](const UICon_Munpa& clan) { clan.MunpaListCon->Open(MunpaListType::Apply); }},
    {"UI.Bangpa.Creat", [](const UICon_Munpa& clan) { clan.MunpaFoundationCon->Open(); }},
};
// Decided anew at each call, so pages follow a change of membership at once. Labels are set only
// in Open, so the window has to be opened again after such a change.
std::span<const MainTab> MainTabs() {
    if (OwnClanUnique() != 0) return tabsOfMembers;
    return tabsOfStrangers;
}
} // namespace

UICon_Munpa& UICon_Munpa::Window() {
    // The result of Find is used unchecked, so callers must be sure that the window exists.
    return *UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa);
}

MunpaMemberClass UICon_Munpa::MyClass() {
    return MunpaMemberClass{Game().munpa_Class()};
}

void UICon_Munpa::Open(bool bDataReset) {
    if (IsHiddenByServer(enum_UICon::UICon_Munpa)) return;
    UICon::Open();
    Control_AddTool->Close();
    // Must come before the tab is opened below, so that its page no longer finds the old lists.
    if (bDataReset) MunpaListCon->Forget();

    const auto tabs = MainTabs();
    for (int tab = 0; tab < Text_MainTab.Count(); ++tab) {
        // A player without a clan has 4 entries: labels 0 to 3 get their words, and those from 4
        // on are hidden.
        const bool isThere = tab < std::ssize(tabs);
        if (isThere) Text_MainTab[tab]->SetText(Words(tabs[static_cast<size_t>(tab)].Name));
        // The label lies inside its button, so the button is what has to go; hiding the label
        // alone would leave an empty tab.
        ShowPart(Text_MainTab[tab]->Object().GetComponentInParent<Button>(), isThere);
    }
    ShowFoundingLock();
    // Asked at each opening, because Control_SeasonRevenue sends no request of its own when it
    // opens.
    Game().networkMain->Station_RequestSeasonRevenue();
    // Information is 0, which is ClansToJoin for a player without a clan. ClickMainTab would do
    // nothing if the window were already open on this tab, so the inner method is called.
    _ClickMainTab(Information);
}

void UICon_Munpa::ShowFoundingLock() {
    const Ref<PC> own = OwnCharacter();
    // Needs all three: no clan, a character in the world and a level below the least. A player
    // exactly at that level sees no lock.
    const bool isTooEarly = OwnClanUnique() == 0 && own && own->level < CP_Munpa_Make::LeastLevel;
    Text_FoundingLock->SetText(isTooEarly ? OpensAtText(CP_Munpa_Make::LeastLevel) : "");
    ShowPart(Text_FoundingLock, isTooEarly);
}

void UICon_Munpa::Close() {
    // With -1, UpdateMunpa does nothing, so an answer that comes after closing can't open a page
    // again.
    iCurTab = -1;
    UICon::Close();
}

// --- Tabs

void UICon_Munpa::ClickMainTab(int tab) {
    // A click on the present tab is ignored, so its page isn't opened and its data isn't asked for
    // twice.
    if (tab != iCurTab) _ClickMainTab(tab);
}
void UICon_Munpa::UpdateMunpa() {
    if (iCurTab < 0) return;
    MunpaListCon->Forget();
    _ClickMainTab(iCurTab);
}
void UICon_Munpa::SetMainTabSelected(bool on) {
    // The check also covers a closed window, where iCurTab is -1 and no frame belongs to it.
    if (Img_MainTabSelected.Has(iCurTab)) Img_MainTabSelected[iCurTab]->SetActive(on);
}

void UICon_Munpa::_ClickMainTab(int tab) {
    // Stored before the page opens, so that SetMainTabSelected already means the new tab.
    iCurTab = tab;
    PaintTabs(Text_MainTab, Img_MainTabSelected, tab);
    // Has to precede OpenPage, or it would hide the page just opened. Several tabs of strangers
    // even share one page.
    AllOff();
    const auto tabs = MainTabs();
    // A number outside the table leaves all pages hidden.
    if (tab >= 0 && tab < std::ssize(tabs)) tabs[static_cast<size_t>(tab)].OpenPage(*this);
    // Comes last because the badge for alliance proposals depends on whether the information page
    // is active by now.
    Update_Badge();
}

// Knows nothing of which page was open, so it puts away all of them. A page that is added to the
// tables must be added here too, or it stays visible under the next one.
void UICon_Munpa::AllOff() {
    ShowPart(MunpaInfoCon, false);
    ShowPart(MunpaFoundationCon, false);
    ShowPart(MunpaListCon, false);
    ShowPart(MemberListCon, false);
    MunpaBuffInfoCon->Close();
    MunpaManageCon->Close();
    ShowPart(GuildArmoryCon, false);
    MunpaMissionCon->Close();
    ShowPart(MunpaRaidCon, false);
}

// --- News

void UICon_Munpa::Update_Badge() {
    const bool wantsToJoin = ClanMatters::Has(ClanMatter::JoinRequest);
    ShowPart(_obj_Badge_Parent_Accept_Join, wantsToJoin);
    // The same news lights two dots: the one on the main tab and the one inside the management
    // page that leads on to the requests.
    MunpaManageCon->BadgeUpdate(MunpaManagementCon::Management, wantsToJoin);
    ShowPart(_obj_Badge_Parent_Mission_Clear, ClanMatters::Has(ClanMatter::MissionReward));

    const bool canDonate = ClanMatters::Has(ClanMatter::Donation);
    // Proposals are told only on the page where he can answer.
    const bool isProposed = ClanMatters::IsAllianceProposed() && MunpaInfoCon->Object().ActiveInHierarchy();
    ShowPart(MunpaInfoCon->_obj_Badge_Parent_Alliance, isProposed);
    ShowPart(_obj_Badge_Parent_Donation, canDonate);
    // The tab's dot sums up the page: if the player can donate and no alliance is proposed, this
    // dot and the donation dot are lit, while the alliance dot stays dark.
    ShowPart(_obj_Badge_Parent_Munpa_Info, isProposed || canDonate);
}
