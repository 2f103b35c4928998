// What the server says to the clan's window: each answer goes to the page with the button that was pressed.
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/PeopleNews.h"
#include "game/records/ClanRecords.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/World.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "ui/clans/Control_Management.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/MunpaInfoCon.h"
#include "ui/clans/MunpaListCon.h"
#include "ui/clans/MunpaManagementCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/UIManager.h"

// The type of the action picks the page; the answer carries little else that is used, since the
// pages read the new state themselves. An action that isn't listed changes nothing.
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
    // Both answers concern an applicant in the management page's list; the type is passed on to
    // tell them apart. Rejected below is the other side: the player's own application to a clan
    // was turned down.
    case ClanAction::Approve:
    case ClanAction::Reject: return MunpaManageCon->RequestResult(answer.iType);
    case ClanAction::Apply: return MunpaListCon->ApplyResult();
    case ClanAction::Withdraw: return MunpaListCon->ApplyCancelResult();
    // Membership has changed, and with it the table of tabs, so the whole window is opened anew
    // with other clans' lists forgotten.
    case ClanAction::Joined:
    case ClanAction::Expel: return Open(true); // after Leave and Dissolve, ApplyToState in Membership.cpp does so
    // The clan's number tells the list which of the player's applications is meant.
    case ClanAction::Rejected: return MunpaListCon->RejectResult(answer._Munpa_Info.munpaUnique);
    // Another member was expelled, so only the member list has to change; Expel above concerns the
    // player himself.
    case ClanAction::HasExpelled: return MemberListCon->ExileResult();
    }
}

void UICon_Munpa::Answered(const SP_Munpa_List& answer) {
    // One page holds several kinds of lists, and the type in the answer says which one this is.
    MunpaListCon->SetMunpaList(MunpaListType{answer.iType}, answer.MunpaList);
}
void UICon_Munpa::Answered(const SP_Munpa_Intro& answer) {
    MunpaListCon->OpenMunpaIntro(answer.strName, Localization::Say(answer.strIntro.Text()));
}
void UICon_Munpa::Answered(const SP_Munpa_Info& answer) {
    MunpaInfoCon->MunpaInfoResult(answer);
}
void UICon_Munpa::Answered(const SP_Munpa_Log& answer) {
    MunpaInfoCon->HistoryResult(answer.MunpaLog, answer.killLog);
}
void UICon_Munpa::Answered(const SP_Munpa_Set_Str& answer) {
    // Any type other than Introduction is taken as the notice, which stands on the information
    // page itself.
    if (answer.iType == CP_Munpa_Set_Str::Introduction)
        MunpaInfoCon->Control_Management->MunpaIntroModifyResult();
    else
        MunpaInfoCon->MunpaNoticeModifyResult();
}
void UICon_Munpa::Answered(const SP_MUNPA_NAME_CHANGE& answer) {
    MunpaInfoCon->ShowNames();
    // The type goes along so that the management page can tell which renaming was answered.
    MunpaManageCon->RenamingAnswered(answer._i32Type);
}
void UICon_Munpa::Answered(const SP_Munpa_Request_List& answer) {
    MunpaManageCon->SetMunpaRequestListData(answer.MunpaRequestList);
}

void UICon_Munpa::Refused(int reason) {
    // These don't mean that what the window shows is out of date.
    static const std::set<int> harmless{
        ENUM_ALL_ERROR_MUNPA_MEMBER_FULL,         ENUM_ALL_ERROR_MUNPA_ERROR_ATT_FULL,
        ENUM_ALL_ERROR_MUNPA_ERROR_ALEADY_ATTEND, ENUM_ALL_ERROR_MNPAERR_MAXINDEX,
        ENUM_ALL_ERROR_MNPAERR_TARGET_ALREADY,    ENUM_ALL_ERROR_MNPAERR_CASTLE_BATTLE_NOW,
        ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST,    ENUM_ALL_ERROR_MUNPA_MAKE_NAME_ERROR,
        ENUM_ALL_ERROR_MUNPA_MAKE_SAME_NAME,      ENUM_ALL_ERROR_MUNPA_JOIN_COOLTIME_ERROR,
        ENUM_ALL_ERROR_MUNPA_MAKE_JOIN_COOLTIME,  ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR};
    // Both reasons are in the harmless set too, so they renew just the list of requests, and only
    // while the management page is shown, instead of the whole tab.
    const bool isInAnother =
        reason == ENUM_ALL_ERROR_MNPAERR_TARGET_ALREADY || reason == ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST;
    if (isInAnother && IsShown(MunpaManageCon)) MunpaManageCon->CallMunpaRequestList();
    // A reason outside the set reopens the present tab with fresh data. While the window is
    // closed, UpdateMunpa returns at once.
    if (!harmless.contains(reason)) UpdateMunpa();
}

// --- News that nobody has asked for

void UICon_Munpa::MarkChanged() {
    MunpaInfoCon->MunpaMarkUpdate();
    // The popup for choosing a mark has done its work once the mark is changed; the two pages
    // around this line draw the new one.
    MunpaManageCon->control_MunpaMark->Close();
    MunpaManageCon->MarkUpdate();
}

// Registered once for the whole program, so the news can come before the window exists; it is then
// dropped.
static const int membersAreRenamed = PeopleNews::Renamed.Add([](const SP_ChangeUserAppear& change) {
    if (const auto clan = UIManager::instance->Find<UICon_Munpa>(enum_UICon::UICon_Munpa))
        clan->UpdateMemberList(change);
});
void UICon_Munpa::UpdateMemberList(const SP_ChangeUserAppear& change) {
    // The news may concern any player, and only a member's name can stand on the information page
    // or in the member list.
    if (Game().dicMunpaMemberData.Contains(change.m_dwCharUnique)) {
        MunpaInfoCon->ShowNames(); // he may be the clan's master
        // MsgSetResult serves here to redraw the rows, though no message was set. A hidden list is
        // skipped.
        if (MemberListCon->Object().ActiveInHierarchy()) MemberListCon->MsgSetResult();
    }
    // Stands outside the check because an applicant isn't among the clan's members yet.
    MunpaManageCon->RenameApplicant(change.m_dwCharUnique, change.m_strChangeName);
}
