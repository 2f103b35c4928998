#include "ui/clans/UICon_Munpa.h"

#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/PeopleNews.h"
#include "game/records/Clans.h"
#include "game/state/ClanMatters.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
#include "ui/clans/Control_AddTool.h"
#include "ui/clans/Control_Management.h"
#include "ui/clans/Control_MunpaMarkChange.h"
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
static const bool membersAreFriends = WindowKinds::RefreshesWith<UICon_Munpa>(
    Refresh::People, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) { window.MemberListCon->ShowChanges(); });
static const bool munpaListsMembers =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::ClanMembers, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.MemberListCon->SetMunpaMemberListData();
        window.MunpaInfoCon->SetWeeklyRankList();
    });
static const bool munpaShowsTies = WindowKinds::RefreshesWith<UICon_Munpa>(
    Refresh::ClanTies, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) { window.MunpaInfoCon->UpdateAllianceTab(); });
static const bool pricesFollowMoney =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::ClanCoins, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.MunpaBuffInfoCon->UpdateCurrentBuffInfo(); // the colours of its prices
    });
static const bool munpaShowsBuffs =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::ClanBuffs, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.MunpaBuffInfoCon->UpdateCurrentBuffInfo();
    });

namespace {
void OpenManagement(const UICon_Munpa& clan) {
    if (Game().dicStation_Data.Empty())
        Game().networkMain->Station_RequestList();
    else
        clan.MunpaManageCon->StationCon->ShowList();
    clan.MunpaManageCon->Open();
}

struct MainTab {
    const char* Name; // the key of a text
    void (*OpenPage)(const UICon_Munpa& clan);
};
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
constexpr MainTab tabsOfStrangers[] = {
    // In the order of UICon_Munpa::StrangersTab.
    {"UI.Bangpa.Recommend.Fame", [](const UICon_Munpa& clan) { clan.MunpaListCon->Open(MunpaListType::Recommend); }},
    {"UI.Bangpa.Bangpa.Rank", [](const UICon_Munpa& clan) { clan.MunpaListCon->Open(MunpaListType::Rank); }},
    {"UI.Bangpa.Application.List", [](const UICon_Munpa& clan) { clan.MunpaListCon->Open(MunpaListType::Apply); }},
    {"UI.Bangpa.Creat", [](const UICon_Munpa& clan) { clan.MunpaFoundationCon->Open(); }},
};
std::span<const MainTab> MainTabs() {
    if (OwnClanUnique() != 0) return tabsOfMembers;
    return tabsOfStrangers;
}
} // namespace

UICon_Munpa& UICon_Munpa::Window() {
    return *UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa);
}

MunpaMemberClass UICon_Munpa::MyClass() {
    return MunpaMemberClass{Game().munpa_Class()};
}

void UICon_Munpa::Open(bool bDataReset) {
    if (IsHiddenByServer(enum_UICon::UICon_Munpa)) return;
    UICon::Open();
    Control_AddTool->Close();
    if (bDataReset) MunpaListCon->Forget();

    const auto tabs = MainTabs();
    for (int tab = 0; tab < Text_MainTab.Count(); ++tab) {
        const bool isThere = tab < std::ssize(tabs);
        if (isThere) Text_MainTab[tab]->SetText(Words(tabs[static_cast<size_t>(tab)].Name));
        ShowPart(Text_MainTab[tab]->Object().GetComponentInParent<Button>(), isThere);
    }
    const Ref<PC> own = OwnCharacter();
    const bool isTooEarly = OwnClanUnique() == 0 && own && own->level < CP_Munpa_Make::LeastLevel;
    Text_FoundingLock->SetText(isTooEarly ? OpensAtText(CP_Munpa_Make::LeastLevel) : "");
    ShowPart(Text_FoundingLock, isTooEarly);

    Game().networkMain->Station_RequestSeasonRevenue();
    _ClickMainTab(Information);
}

void UICon_Munpa::Close() {
    iCurTab = -1;
    UICon::Close();
}

// --- Tabs

void UICon_Munpa::ClickMainTab(int tab) {
    if (tab != iCurTab) _ClickMainTab(tab);
}
void UICon_Munpa::UpdateMunpa() {
    if (iCurTab < 0) return;
    MunpaListCon->Forget();
    _ClickMainTab(iCurTab);
}
void UICon_Munpa::SetMainTabSelected(bool on) {
    if (Img_MainTabSelected.Has(iCurTab)) Img_MainTabSelected[iCurTab]->SetActive(on);
}

void UICon_Munpa::_ClickMainTab(int tab) {
    iCurTab = tab;
    PaintTabs(Text_MainTab, Img_MainTabSelected, tab);
    AllOff();
    const auto tabs = MainTabs();
    if (tab >= 0 && tab < std::ssize(tabs)) tabs[static_cast<size_t>(tab)].OpenPage(*this);
    Update_Badge();
}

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
    MunpaManageCon->BadgeUpdate(MunpaManagementCon::Management, wantsToJoin);
    ShowPart(_obj_Badge_Parent_Mission_Clear, ClanMatters::Has(ClanMatter::MissionReward));

    const bool canDonate = ClanMatters::Has(ClanMatter::Donation);
    // Proposals are told only on the page where he can answer.
    const bool isProposed = ClanMatters::IsAllianceProposed() && MunpaInfoCon->Object().ActiveInHierarchy();
    ShowPart(MunpaInfoCon->_obj_Badge_Parent_Alliance, isProposed);
    ShowPart(_obj_Badge_Parent_Donation, canDonate);
    ShowPart(_obj_Badge_Parent_Munpa_Info, isProposed || canDonate);
}

// The page with the pressed button shows the answer.
void UICon_Munpa::Answered(const SP_Munpa& answer) {
    switch (answer.iType) {
    case ClanAction::Settings: return MunpaInfoCon->Control_Management->MethodResult();
    case ClanAction::Attend: return MunpaInfoCon->AttendanceResult();
    case ClanAction::Donate: return MunpaInfoCon->DonateResult();
    case ClanAction::ChangeRank: return MemberListCon->ClassChangeResult();
    case ClanAction::SetWord:
        ToastWords("UI.Bangpa.Leave.Ask.Done", true); // a row doesn't show its member's message, so this confirms it
        return MemberListCon->MsgSetResult();
    // Asks how many donations the player has left.
    case ClanAction::DonateMany: return Game().networkMain->GetMunpaInfo();
    case ClanAction::Approve:
    case ClanAction::Reject: return MunpaManageCon->RequestResult(answer.iType);
    case ClanAction::Apply: return MunpaListCon->ApplyResult();
    case ClanAction::Withdraw: return MunpaListCon->ApplyCancelResult();
    case ClanAction::Joined:
    case ClanAction::Expel: return Open(true); // after Leave and Dissolve, ApplyToState in Membership.cpp does so
    case ClanAction::Rejected: return MunpaListCon->RejectResult(answer._Munpa_Info.munpaUnique);
    case ClanAction::HasExpelled: return MemberListCon->ExileResult();
    }
}

void UICon_Munpa::MarkChanged(const SP_MUNPA_SYMBOL_CHANGE& mark) {
    MunpaInfoCon->MunpaMarkUpdate(mark);
    MunpaManageCon->control_MunpaMark->Close();
    MunpaManageCon->MarkUpdate();
}

static const int membersAreRenamed = PeopleNews::Renamed.Add([](const SP_ChangeUserAppear& change) {
    if (const auto clan = UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa))
        clan->UpdateMemberList(change);
});
void UICon_Munpa::UpdateMemberList(const SP_ChangeUserAppear& change) {
    const std::string name = change.m_strChangeName;
    if (const auto member = Game().dicMunpaMemberData.Get(change.m_dwCharUnique)) {
        MunpaInfoCon->RenameMaster(member->name, name);
        member->name = name;
        if (MemberListCon->Object().ActiveInHierarchy()) MemberListCon->MsgSetResult();
    }
    MunpaManageCon->RenameApplicant(change.m_dwCharUnique, name);
}
