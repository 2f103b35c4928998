#include "ui/clans/UICon_Munpa.h"

#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/PeopleNews.h"
#include "game/records/Clans.h"
#include "game/state/ClanMatters.h"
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
    });
static const bool munpaShowsTies = WindowKinds::RefreshesWith<UICon_Munpa>(
    Refresh::ClanTies, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) { window.MunpaInfoCon->UpdateAllianceTab(); });
static const bool munpaShowsMoney =
    WindowKinds::RefreshesWith<UICon_Munpa>(Refresh::ClanCoins, enum_UICon::UICon_Munpa, [](UICon_Munpa& window) {
        window.MunpaInfoCon->GoobsUpdate();
        window.MunpaBuffInfoCon->UpdateMunpaMoney();
    });

static constexpr int FirstForMembersAlone = UICon_Munpa::Buffs;

UICon_Munpa& UICon_Munpa::Window() {
    return *UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa);
}

MunpaMemberClass UICon_Munpa::MyClass() {
    return MunpaMemberClass{Game().munpa_Class};
}

void UICon_Munpa::Open(bool bDataReset) {
    if (IsHiddenByServer(enum_UICon::UICon_Munpa)) return;
    UICon::Open();
    Control_AddTool->Close();
    if (bDataReset) MunpaListCon->Forget();

    const bool isMember = OwnClanUnique() != 0;
    const auto name = [this](int tab, const char* key) {
        Text_MainTab[tab]->SetText(GameMain::GetTranslationFile(key));
    };
    name(Information, isMember ? "UI.Bangpa.Information" : "UI.Bangpa.Recommend.Fame");
    name(Ranking, "UI.Bangpa.Bangpa.Rank");
    name(Members, isMember ? "UI.Bangpa.User" : "UI.Bangpa.Application.List");
    name(Missions, isMember ? "UI.MUNPA.QUEST" : "UI.Bangpa.Creat");
    Text_MainTab[Buffs]->SetText(GameMain::GetAutoTranslate("UICon_Munpa.Open.100.36"));
    name(Armories, "UI.MUNPA.GuildArmory.Title.1");
    name(Raids, "UI.MUNPA.MAIN_TAB.RAID");
    name(Management, "UI.Bangpa.Approval.Management");
    const Ref<PC> own = OwnCharacter();
    const bool isTooEarly = !isMember && own && own->level < CP_Munpa_Make::LeastLevel;
    Text_FoundingLock->SetText(isTooEarly ? fmt::format("Lv.{}", CP_Munpa_Make::LeastLevel) : "");
    ShowPart(Text_FoundingLock, isTooEarly);
    for (int tab = FirstForMembersAlone; tab < Text_MainTab.Count(); ++tab)
        ShowPart(Text_MainTab[tab]->Object().GetComponentInParent<Button>(), isMember);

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
    if (OwnClanUnique() != 0)
        OpenPage();
    else
        OpenPageOfStranger();
    Update_Badge();
}

void UICon_Munpa::OpenPageOfStranger() {
    switch (iCurTab) {
    case ClansToJoin: return MunpaListCon->Open(MunpaListType::Recommend);
    case RankingOfClans: return MunpaListCon->Open(MunpaListType::Rank);
    case OwnApplications: return MunpaListCon->Open(MunpaListType::Apply);
    case Founding: return MunpaFoundationCon->Open();
    default: return;
    }
}
void UICon_Munpa::OpenPage() {
    switch (iCurTab) {
    case Information: return MunpaInfoCon->Open();
    case Ranking: return MunpaListCon->Open(MunpaListType::Rank);
    case Members: return MemberListCon->Open();
    case Missions: return MunpaMissionCon->Open();
    case Buffs: return MunpaBuffInfoCon->Open();
    case Armories: return GuildArmoryCon->Open();
    case Raids: return MunpaRaidCon->Open();
    case Management:
        if (Game().dicStation_Data.Empty())
            Game().networkMain->Station_RequestList();
        else
            MunpaManageCon->StationCon->ShowList();
        return MunpaManageCon->Open();
    }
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
    case ClanAction::Expel: return Open(true);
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
