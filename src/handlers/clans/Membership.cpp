// Founding, joining and leaving a clan, the list of members, and the data of the own clan.
#include "handlers/clans/ClanPackets.h"

#include "engine/Log.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/ClanRecords.h"
#include "game/state/ClanMatters.h"
#include "game/state/ClanRaidStates.h"
#include "game/state/OwnClanData.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/clans/Shared.h"
#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "ui/clans/UICon_Munpa.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Makes a new record instead of changing the old one, so nothing of a previous clan remains. The
// camp is the character's own partisan_2914K, not a value of the message. The rank is passed in
// because a joining player starts as a plain member, while a founder gets the rank that the server
// sends.
void JoinClan(PC& own, const Munpa_Info& clan, int rank) {
    own.munpaInfo = std::make_shared<MunpaInfo>();
    own.munpaInfo->MunpaUnique = clan.munpaUnique;
    own.munpaInfo->MunpaSymbolInfo = clan._stMunpaSYMBOLInfo;
    own.munpaInfo->MunpaName = clan.munpaName;
    own.munpaInfo->iClass = rank;
    own.munpaInfo->MunpaCamp = own.partisan_2914K;
}
// The player has no clan any more: removes everything that the clan gave him.
void BeWithoutClan() {
    GameMain& game = Game();
    PC& own = *OwnCharacter();
    for (auto* clans : {&game.dicAllianceMunpaData, &game.dicEnemyMunpaData, &game.dicRequestMunpaData}) clans->Clear();
    ClanMatters::Forget();
    MyMunpaData() = {};
    OwnState<ClanRaidStates>() = {};
    game.munpa_Level = 0;
    // An empty record, not null, since GiveRank writes to munpaInfo without checking it. It's set
    // before RefreshClanMarks, after the allies and enemies have been cleared.
    own.munpaInfo = std::make_shared<MunpaInfo>();
    RefreshClanMarks();

    game.dicMunpaBuff.Clear();
    game._Dic_MunpaBuffActive.Clear();
    ForgetAuctions();
    // With null, ReceiveGuildArmory makes a fresh list at the next answer, so the armories of a
    // later clan aren't compared with those of this one.
    game._GuildArmoryList = nullptr;
    // Must follow the clearing of all the clan's buffs above, or the check would still find them.
    game.AllBuffCheck();

    TextDataHolder::GetTextData_MunpaMission().Set_MissionData({});
    News::Tell(Refresh::Goals);
    game.dicMunpaMemberData.Clear();
}

// The player has given that member another rank.
void GiveRank(uint32_t member, int rank) {
    GameMain& game = Game();
    const auto give = [&](uint32_t unique, int newRank) {
        if (const auto known = game.dicMunpaMemberData.Get(unique)) known->mClass = newRank;
    };
    // The member gets the new rank first, then the player's own is compared. If he gives away a
    // leading rank that he holds himself, he becomes a plain member; if the rank differs from his
    // own, he keeps his.
    give(member, rank);
    const bool leads = HelpsToLead(MunpaMemberClass{rank});
    if (!leads || rank != game.munpa_Class()) return;
    // He has handed his own rank to that member, and is a plain member now.
    OwnCharacter()->munpaInfo->iClass = ToInt(MunpaMemberClass::Member);
    // The own rank stands both in the character's munpaInfo and in the list of members, so both
    // are changed.
    give(game._PlayData->CharUnique, ToInt(MunpaMemberClass::Member));
}

// These changes are made whether the clan's window is open or not.
void ApplyToState(const SP_Munpa& packet) {
    GameMain& game = Game();
    // Types without a case change nothing here; ReceiveMunpa still passes them to the window.
    switch (packet.iType) {
    case ClanAction::Attend:
        // The list of members may not have arrived yet, so the own entry can be missing. The
        // attendance mark is cleared either way.
        if (const auto member = game.dicMunpaMemberData.Get(game._PlayData->CharUnique)) member->bAccess = true;
        ClanMatters::Update_Munpa(ClanMatter::Attendance, false);
        break;
    case ClanAction::Joined: {
        PC& own = *OwnCharacter();
        JoinClan(own, packet._Munpa_Info, ToInt(MunpaMemberClass::Member));
        game.dicMunpaMemberData.Clear(); // the members of the previous clan
        RefreshClanMarks();
        game.networkMain->BangPa_MissionList_Request();
        // Asks which armories are already open, so that they aren't announced as new later.
        game.networkMain->SendGuildArmory(CP_GUILD_ARMORY::Tell, 0);
        break;
    }
    // The member and the rank are those that networkMain remembers from the request, not values of
    // the answer, so they mustn't change until it has arrived.
    case ClanAction::ChangeRank: GiveRank(game.networkMain->MunpaTarget, game.networkMain->MunpaTargetRank); break;
    // Here the player has expelled somebody else; in the next case he was expelled himself and
    // loses the clan.
    case ClanAction::HasExpelled: game.dicMunpaMemberData.Remove(game.networkMain->MunpaTarget); break;
    case ClanAction::Expel: BeWithoutClan(); break;
    case ClanAction::Dissolve:
    case ClanAction::Leave:
        BeWithoutClan();
        if (const auto window = LoadedClanWindow()) window->Open(true); // even a closed one, for another clan
        break;
    }
}

// Rank, job, gender, attendance and body are packed into uMemberInfo; the slot's field
// descriptions take each out of the same number.
std::shared_ptr<MunpaMemberData> MemberOf(const MunpaMemberList& slot) {
    const uint32_t info = slot.uMemberInfo;
    auto member = std::make_shared<MunpaMemberData>();
    member->uCUnique = slot.uCUnique;
    member->name = slot.name;
    member->mClass = slot.Rank.In(info);
    member->mJob = slot.Job.In(info);
    member->mSex = slot.Gender.In(info);
    member->bAccess = slot.HasAttended.In(info) != 0;
    member->iPcindex = slot.Body.In(info);
    member->contribution = static_cast<int>(slot.uContribution);
    member->WeeklyContribution = static_cast<int>(slot.uWeeklyContribution);
    member->uLastLogoutT = slot.uLastLogOutTimeStamp;
    member->msg = slot.msg;
    member->iMyeonghoIndex = static_cast<int>(slot._uint32_MyeonghoIndex);
    member->iMapIndex = slot._int32_MapIndex;
    return member;
}
} // namespace

// --- Answers to requests about a clan

void ClanPackets::ReceiveMunpa(const SP_Munpa& packet) {
    if (packet.iResult != 0) {
        MunpaError(packet.iResult);
    } else {
        // The state changes before the window is told, so the window can already read the new
        // data. After a refusal neither happens, but the badge below is updated in both cases.
        ApplyToState(packet);
        if (const auto window = ClanWindow()) window->Answered(packet);
    }
    if (const auto window = ClanWindow()) window->Update_Badge();
}

void ClanPackets::MunpaError(int result) {
    // Two refusals need special care: TooYoungToDissolve is told with its own text, and
    // JoinedTooRecently is turned into the general error code that has a message. The others are
    // told by their own number.
    if (result == ClanRefusal::TooYoungToDissolve)
        TellRefusal(result, "NetworkProcess.MunpaError.1441.60");
    else
        TellIfRefused(result == ClanRefusal::JoinedTooRecently ? ToInt(ENUM_ALL_ERROR_MUNPA_JOIN_COOLTIME_ERROR)
                                                               : result);
    if (const auto window = ClanWindow()) window->Refused(result);
}

void ClanPackets::ReceiveMunpaMake(const SP_Munpa_Make& packet) {
    if (packet.iResult != 0) {
        MunpaError(packet.iResult);
    } else {
        PC& own = *OwnCharacter();
        // Must come before SetPartisan_2914K, which takes its value from the new munpaInfo. That
        // value was just copied from partisan_2914K, so the call is made for the updating that it
        // does.
        JoinClan(own, packet._Munpa_Info, packet._Munpa_Info.iclass);
        own.SetPartisan_2914K(own.munpaInfo->MunpaCamp); // also updates the mark and the name of the character
        Game().networkMain->BangPa_MissionList_Request();
        if (const auto window = ClanWindow()) window->Open(true);
    }
}

void ClanPackets::ReceiveMunpaAppear(const SP_Munpa_Appear& packet) {
    // Clan and rank are remembered before MunpaAppear, which may change them. The window is
    // updated only if the clan is the same and the rank differs: rank 3 turning into 2 in the same
    // clan counts, another clan doesn't.
    const uint32_t clan = OwnClanUnique();
    const int rank = Game().munpa_Class();
    Game()._FieldObjectManage->MunpaAppear(packet.uUnique, packet._Munpa_Info);
    News::Tell(Refresh::Badges, enum_UICon::UICon_Munpa); // the player himself may have another rank now
    const bool hasOtherRank = OwnClanUnique() == clan && Game().munpa_Class() != rank;
    if (const auto window = hasOtherRank ? ClanWindow() : nullptr) window->UpdateMunpa();
}

// --- Other clans

void ClanPackets::ReceiveMunpaList(const SP_Munpa_List& packet) {
    // Of the failures, only this one is told to the player; others are dropped without a message.
    if (packet.iResult == ENUM_ALL_ERROR_MUNPA_LIST_STR_ERROR) TellIfRefused(packet.iResult);
    if (const auto window = ClanWindow(); window && packet.iResult == 0) window->Answered(packet);
}

void ClanPackets::ReceiveMunpaIntro(const SP_Munpa_Intro& packet) {
    if (const auto window = LoadedClanWindow(); window && packet.iResult == 0) window->Answered(packet);
}

// --- The own clan

static OwnClanData OwnClanOf(const SP_Munpa_Info& info) {
    // Both numbers hold several packed values: counts has the members and attendances, terms has
    // the gifts left and the rules for joining. ReceiveMunpaInfo also reads the level, the own
    // rank and the own attendance from the second.
    const uint32_t counts = info.uMunpaInfo1, terms = info.uMunpaInfo2;
    OwnClanData clan;
    clan.name = info.strName;
    clan.masterName = info.strMasterName;
    clan.intro = Localization::Say(info.strIntro.Text());
    clan.markIDX = info.iMunpaMark;
    clan.exp = info.iExp;
    clan.memberCnt = info.Members.In(counts);
    clan.iYesterdayAttCnt = info.CameYesterday.In(counts);
    clan.iTodayAttCnt = info.CameToday.In(counts);
    clan.iMunpaStation = info._i32StationNumber;
    clan.iRemainDonateCnt = info.GiftsLeft.In(terms);
    clan.iMunpaJoinMethod = info.ByApplication.In(terms);
    clan.iMunpaRecruit = info.TakesNobody.In(terms);
    return clan;
}
void ClanPackets::ReceiveMunpaInfo(const SP_Munpa_Info& packet) {
    GameMain& game = Game();
    if (packet.iResult == ClanRefusal::NoClan) {
        // Asked before BeWithoutClan empties the clan's data. The window is opened anew only if a
        // clan was really lost, not at each answer that there is none.
        const bool hadOne = OwnClanUnique() != 0;
        BeWithoutClan();
        if (const auto window = ClanWindow(); window && hadOne) window->Open(true);
    }
    if (packet.iResult == 0) {
        // The mark is the opposite of the bit: it's on while the player hasn't attended yet.
        ClanMatters::Update_Munpa(ClanMatter::Attendance, packet.HasAttended.In(packet.uMunpaInfo2) == 0);
        // At least 1 for a player with a clan, since BeWithoutClan uses 0 for having none.
        game.munpa_Level = std::max(packet.Level.In(packet.uMunpaInfo2), 1);
        if (const Ref<PC> own = OwnCharacter(); own && own->munpaInfo)
            own->munpaInfo->iClass = packet.OwnRank.In(packet.uMunpaInfo2);
        // The whole record is replaced, so a field that OwnClanOf doesn't set goes back to its
        // default.
        MyMunpaData() = OwnClanOf(packet);
        SetClanMoney(static_cast<int>(packet.uMunpaDia), packet.uMunpaCoin);
        if (const auto window = LoadedClanWindow()) window->Answered(packet);
    }
}

// What a member has given to the clan: in all, and this week.
static void Update_CharContribute(uint32_t charUnique, uint32_t newContribute, uint32_t newWeekContribute) {
    // A member who isn't in the list is skipped; the next list brings his numbers. The clan's
    // total is kept in any case.
    const auto member = Game().dicMunpaMemberData.Get(charUnique);
    if (!member) return;
    member->contribution = static_cast<int>(newContribute);
    member->WeeklyContribution = static_cast<int>(newWeekContribute);
}
void ClanPackets::ReceiveMunpaContribute(const SP_MUNPACONTRIBUTE& packet) {
    Game().munpa_Contribute = packet._ui64MunpaContribute;
    Update_CharContribute(packet._ui64CharUnique, packet._ui64CharContribute, packet._ui64CharWeekContribute);
    News::Tell(Refresh::ClanGifts);
}

void ClanPackets::ReceiveMunpaSetStr(const SP_Munpa_Set_Str& packet) {
    if (TellIfRefused(packet.iResult)) return;
    // Only the introduction and the notice can be set this way; another type is logged and doesn't
    // reach the window.
    if (packet.iType != CP_Munpa_Set_Str::Introduction && packet.iType != CP_Munpa_Set_Str::Notice)
        return Log::Error("MunpaIntroNotiveResult 지정안된 타입 값{}", packet.iType);
    if (const auto window = ClanWindow()) window->Answered(packet);
}

static void TakeNewName(const std::string& name) {
    // The name is kept with the character and with the clan's data, and both must change together.
    // A character without munpaInfo has no place for it.
    if (const auto& clan = OwnCharacter()->munpaInfo) clan->MunpaName = name;
    MyMunpaData().name = name;
}
void ClanPackets::ReceiveMunpaNameChange(const SP_MUNPA_NAME_CHANGE& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    // Only a confirmed renaming changes the name. Answers of other types just go to the window.
    if (packet._i32Type == ClanRenaming::Confirm) TakeNewName(packet._wcChangeName);
    if (const auto window = ClanWindow()) window->Answered(packet);
}

void ClanPackets::ReceiveMunpaLog(const SP_Munpa_Log& packet) {
    if (const auto window = ClanWindow()) window->Answered(packet);
}

void ClanPackets::ReceiveMunpaStorage(const SP_Munpa_Storage& packet) {
    SetClanMoney(static_cast<int>(packet.uMunpaDia), packet.uMunpaCoin);
}

// --- Members and applicants

void ClanPackets::ReceiveMunpaMemberList(const SP_Munpa_Member_List& packet) {
    // After a failure the old list stays. Otherwise it's replaced, leaving out empty slots and
    // repeated members, of whom the first is kept. The member count is then taken from the result:
    // slots with 4, 0 and 4 give one member.
    if (packet.iResult == 0) {
        auto& members = Game().dicMunpaMemberData;
        members.Clear();
        for (const MunpaMemberList& slot : packet.MunpaMemberList)
            if (slot.uCUnique != 0 && !members.Contains(slot.uCUnique)) members.Add(slot.uCUnique, MemberOf(slot));
        MyMunpaData().memberCnt = members.Count();
        News::Tell(Refresh::ClanMembers);
    }
}

void ClanPackets::ReceiveMunpaRequestList(const SP_Munpa_Request_List& packet) {
    if (const auto window = ClanWindow(); window && packet.iResult == 0) window->Answered(packet);
    const bool isAny =
        std::ranges::any_of(packet.MunpaRequestList, [](const MunpaRequestList& slot) { return slot.pcindex != 0; });
    // Any applicant turns the mark on, even if the result is an error. An empty list turns it off
    // only if the request succeeded; after a failure it says nothing, so the mark stays as it was.
    if (isAny || packet.iResult == 0) ClanMatters::Update_Munpa(ClanMatter::JoinRequest, isAny);
}

static const Receives<&ClanPackets::ReceiveMunpa, &ClanPackets::ReceiveMunpaMake, &ClanPackets::ReceiveMunpaAppear,
                      &ClanPackets::ReceiveMunpaList, &ClanPackets::ReceiveMunpaIntro, &ClanPackets::ReceiveMunpaInfo,
                      &ClanPackets::ReceiveMunpaContribute, &ClanPackets::ReceiveMunpaSetStr,
                      &ClanPackets::ReceiveMunpaNameChange, &ClanPackets::ReceiveMunpaLog,
                      &ClanPackets::ReceiveMunpaStorage, &ClanPackets::ReceiveMunpaMemberList,
                      &ClanPackets::ReceiveMunpaRequestList>
    membershipMessages;
