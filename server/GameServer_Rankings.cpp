// Rankings, the wanted and the book of fights. They are filled with invented players, who are the same at every start.
#include "protocol/Castles.h"
#include "protocol/Combat.h"
#include "protocol/Events.h"
#include "server/GameServer.h"
#include "server/Player.h"
#include "tables/ResultCodes.h"

namespace Server {

namespace {
// Builds rankings, wanted lists and fight records by arithmetic on a person's place in these
// names. The number of a person gives name, clan and unique number in every list, so the same
// person looks alike wherever it turns up. Only the times move, since they are reckoned back from
// the clock. Of the player, the ranking takes name, job and number, and the book of fights takes
// the texts that SetKillText has stored.
constexpr const char* Names[] = {"장산곶매", "흑풍대인", "설화",   "만득이", "백두산포수", "비단구렁이", "돌쇠",
                                 "청사초롱", "칠복이",   "은장도", "곰방대", "나루터귀신", "무명",       "꽃분이"};
constexpr const char* Clans[] = {"청룡문", "백호단", "현무회"};
constexpr uint32_t FirstUnique = 900'001, Hour = 3600;
constexpr int People = std::size(Names);

// Every fourth person has no clan: person 5 gets Clans[1], and person 3 gets an empty name. The 4
// is one more than the number of clans, so a further clan means changing it here and in
// ClanNumberOf.
const char* ClanNameOf(int person) {
    return person % 4 == 3 ? "" : Clans[person % 4];
}
// Numbers start at 1 because 0 stands for no clan. Person 5 gets 2, matching the second name.
uint32_t ClanNumberOf(int person) {
    return person % 4 == 3 ? 0 : static_cast<uint32_t>(person % 4 + 1);
}

// What a player tells the other one after a fight.
struct FightTexts {
    // SetKillText fills these fields by position, so their order must match its list.
    uint32_t AreOff = 0;
    std::string Win, Loss, Mockery;
};
} // namespace

void GameServer::Ranking(Session& session, const CP_RANKING& request) {
    // The player takes the fifth row, in place of the person who would stand there.
    constexpr int OwnPlace = 5;
    const Hero& hero = *session.Playing->Self;
    SP_RANKING answer;
    answer._iType = request._iType;
    // Type 0 starts at 184200, type 1 at 92100 and type 2 at 61400, while type 3 counts on a small
    // scale from 60.
    const int top = request._iType == 3 ? 60 : 184'200 / (request._iType + 1);
    for (int i = 0; i < People; ++i) {
        stRankingInfo& rank = answer._powerRankList[i];
        const bool isOwn = i + 1 == OwnPlace;
        rank.i32rank = i + 1;
        // Persons keep their rank, rise by two or fall by one in turn: rank 1 was 1, rank 2 was 4
        // and rank 3 was 2.
        rank._i32lastrank = i % 3 == 0 ? i + 1 : i % 3 == 1 ? i + 3 : i;
        rank.dwcharunique = isOwn ? hero.Unique : FirstUnique + static_cast<uint32_t>(i);
        rank._wUserName = isOwn ? hero.Name : Names[i];
        rank.m_byJob = static_cast<uint8_t>(isOwn ? hero.Job : i % 7 + 1);
        rank.dwGuildunique = isOwn ? 0 : ClanNumberOf(i);
        rank._wGuildName = isOwn ? "" : ClanNameOf(i);
        // The division comes first, so each row is a whole step lower: for type 0 the step is
        // 9210, and the fifth row has 184200 - 4 * 9210 = 147360. For type 3 the step is 3.
        rank._i32score = top - top / 20 * i;
        rank._i32lastscore = rank._i32score - (i % 3 - 1) * top / 60;
        // The own row is copied last, when all its values are set.
        if (isOwn) answer._myRank = rank;
    }
    session.Send(answer);
}

void GameServer::ListVillains(Session& session, const CP_VILLAIN_RANK_LIST&) {
    SP_VILLAIN_RANK_LIST answer;
    for (int i = 0; i < 9; ++i) {
        stVillainInfo_Client& villain = answer._aVillainRankList[i];
        villain._dwCharunique = FirstUnique + static_cast<uint32_t>(i);
        villain._ui32MunpaUnique = ClanNumberOf(i);
        villain._i32JobCode = i % 7 + 1;
        villain._wUserNickName = Names[i];
        villain._wMunpaName = ClanNameOf(i);
        // The gaps grow with the square of the place: place 0 was just here, and place 3 was here
        // 9 * 3600 / 2 = 16200 seconds ago, four and a half hours.
        villain._dwLastLoginTimeStamp = Clock() - static_cast<uint32_t>(i * i) * Hour / 2;
        villain._bIsPlay = i % 3 == 0;
    }
    session.Send(answer);
}

void GameServer::ListHunted(Session& session, const CP_WORLD_HAKSALLIST& request) {
    constexpr int InPage = 10;
    SP_WORLD_HAKSALLIST answer;
    answer._32Page = request._i32Page;
    for (int i = 0; i < InPage; ++i) {
        // Pages count from 1, and page 0 shows the same as page 1. With 14 names, page 2 holds
        // persons 10 to 13 and ends at the break.
        const int person = (std::max(request._i32Page, 1) - 1) * InPage + i;
        if (person >= People) break;
        stServerHaksalPlayerInfo& hunted = answer._stHaksalPlayerInfo[i];
        hunted._ui32CharUnique = FirstUnique + static_cast<uint32_t>(person);
        hunted._ui32Detail = static_cast<uint32_t>(person % 7 + 1) | (person % 2 == 0 ? 1u << 12 : 0);
        // Two counts share one number: person 0 has 60 in the low 16 bits and 2 above them. The
        // low count is 8 for the last of 14 names; from a seventeenth on it would be negative and
        // spill into the upper half, and the reward below would wrap around.
        hunted._ui32KillDeath = static_cast<uint32_t>(60 - person * 4) | static_cast<uint32_t>(person + 2) << 16;
        hunted._wcName = Names[person];
        hunted._wcGuildName = ClanNameOf(person);
        hunted._ui32LastLoginTime = Clock() - static_cast<uint32_t>(person) * Hour - 1300;
        hunted._ui32ExpectReward = static_cast<uint32_t>(15 - person) * 120'000;
    }
    session.Send(answer);
}

void GameServer::ListKills(Session& session, const CP_KillingBook_List& request) {
    constexpr uint32_t LastPage = 1;
    constexpr int OnLastPage = 7;
    SP_KillingBook_List answer;
    answer.i32CurrentPage = request.i32Page;
    answer.i32PageEnd = LastPage;
    const FightTexts& texts = session.Playing->Self->Of<FightTexts>();
    answer.m_dwMsgOnOff = texts.AreOff;
    answer.strWinMsg = texts.Win;
    answer.strLoseMsg = texts.Loss;
    answer.strMonkeyMsg = texts.Mockery;
    // Pages count from 0 here: page 0 fills the whole list and page 1 has seven records.
    const int count = request.i32Page < LastPage ? answer.m_KillingBookList.Count() : OnLastPage;
    for (int i = 0; i < count; ++i) {
        KillingBookRecord_New& record = answer.m_KillingBookList[i];
        // Each page starts three persons further on, and the remainder wraps round at the end of
        // the names.
        const int person = (i + static_cast<int>(request.i32Page) * 3) % People;
        const bool hasKilled = i % 3 == 1, wasAnswered = i % 5 == 4, onlyHelped = i % 6 == 4, fromAmbush = i % 4 == 2;
        // Flags and small numbers are packed by bit. Record 4 on page 0 is of person 4, answered,
        // killed and helped: 1 + 5 * 256 + 4096 + 8192 + 131072 = 144641. The number from 1 to 7
        // at bit 8 needs three bits, so it stays clear of bit 12.
        record._ui32DetailInfo = static_cast<uint32_t>(wasAnswered | (person % 7 + 1) << 8 | hasKilled << 12 |
                                                       person % 3 << 13 | onlyHelped << 17 | fromAmbush << 18);
        // Records are five hours apart with the newest first, at 5, 10 and 15 hours ago.
        record._ui32TimeStamp = Clock() - static_cast<uint32_t>(i + 1) * 5 * Hour;
        record.m_TargetName = Names[person];
        record.m_TargetMunpaName = ClanNameOf(person);
        // A kill brings 12 points. Of the others, even places lose 5 and odd ones stay at 0, so
        // records 0 to 3 show -5, 12, -5 and 0.
        record._i32Point = hasKilled ? 12 : i % 2 == 0 ? -5 : 0;
        record._ui32Unique = FirstUnique + static_cast<uint32_t>(person);
    }
    session.Send(answer);
}

void GameServer::AnswerKill(Session& session, const CP_Revenge&) {
    session.Send(SP_Revenge());
}
void GameServer::SetKillText(Session& session, const CP_KillingBook_Msg& request) {
    // All four values are replaced at once, and ListKills sends them back with each page of the
    // book.
    session.Playing->Self->Of<FightTexts>() = {request.m_dwMsgOnOff, request.strWinMsg, request.strLoseMsg,
                                               request.strMonkeyMsg};
    session.Send(SP_KillingBook_Msg());
}

} // namespace Server
