// The factions. Who goes with one leads it; the others in their rankings are invented.
#include "server/castles/Factions.h"
#include "protocol/Castles.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Invented.h"
#include "server/clans/Clan.h"
#include "server/field/Looks.h"
#include "server/growth/ThirdStep.h"

namespace Server {

namespace {
using Days::Hour, Days::Day;

struct Faction {
    int Side = 0; // 1 or 2
    std::string Notice = "이번 주에는 북쪽 관문을 지킵시다.";
};

// Members of a clan keep theirs, once they have one.
void ChangeFaction(GameServer&, Session& session, const CP_DISPOSITION_CHANGE& request) {
    enum { IsAllowed = 3 };
    Hero& hero = *session.Playing->Self;
    const int side = hero.Of<Faction>().Side;
    SP_DISPOSITION_CHANGE answer;
    answer._i32Disposition = request._i32Disposition;
    if ((hero.OwnClan && side != 0) || request._i32Disposition < 1 || request._i32Disposition > IsAllowed)
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    else if (request._i32Disposition == side)
        answer._i32Result = ENUM_ALL_ERROR_DISPOSITION_CHANGE_SAME;
    else if (request._i32Disposition != IsAllowed)
        return JoinFaction(session, request._i32Disposition);
    session.Send(answer);
}
// Two clans stand on each side.
constexpr int SideOfClan(int invented) {
    return 1 + invented / 2;
}
constexpr int OwnGrade = 10, OwnContribution = 18'400; // whoever plays leads his faction
constexpr int ContributionAt(int place) {
    return place == 1 ? OwnContribution : 16'300 - 1'000 * (place - 1);
}
void TellFaction(GameServer& server, Session& session, const CP_CAMP_LAST_INFO&) {
    SP_CAMP_LAST_INFO answer;
    answer._stCampInfo.strLordName = session.Playing->Self->Name;
    answer._stCampInfo.iMyGrade = OwnGrade;
    answer._stCampInfo.iMyRank = 1;
    answer._stCampInfo.iMyContribution = OwnContribution;
    answer._stCampInfo.iDisPosition = session.Playing->Self->Of<Faction>().Side;
    const Hero& hero = *session.Playing->Self;
    const int side = session.Playing->Self->Of<Faction>().Side;
    const int places = static_cast<int>(std::size(Invented::People));
    for (int i = 0, place = 0; answer._stRankers.Has(i) && place <= places; ++place) { // only those of his side
        if (place > 0 && SideOfClan((place - 1) % 4) != side) continue;
        stCampRankerInfo& who = answer._stRankers[i];
        who.iPcIndex = place == 0 ? BodyOf(hero) : 2 * Invented::JobOf(place - 1) - 1;
        who.iGrade = std::max(OwnGrade - place, 1);
        who.iTitleIndex = place == 0 ? TitleOf(hero) : std::max(5 - i, 1);
        who.strName = place == 0 ? hero.Name : Invented::People[place - 1];
        who.iContribution = std::max(ContributionAt(place + 1), 300);
        ++i;
    }
    for (int i = 0; i < 4; ++i) {
        auto& clans = SideOfClan(i) == 1 ? answer._stJeongpaRankerBangpas : answer._stSapaRankerBangpas;
        stCampRankerBangpaInfo& clan = clans[i % 2];
        clan.strName = Invented::Clans[i].Name;
        clan.strMasterName = Invented::Clans[i].Master;
        clan.iContribution = 52'000 - 9'000 * i;
    }
    static constexpr const char* smaller[] = {"매화파", "은하단", "청송회", "철권문", "백련파", "단풍회"};
    for (int i = 0; i < static_cast<int>(std::size(smaller)); ++i) {
        auto& clans = i % 2 == 0 ? answer._stJeongpaRankerBangpas : answer._stSapaRankerBangpas;
        stCampRankerBangpaInfo& clan = clans[2 + i / 2];
        clan.strName = smaller[i];
        clan.strMasterName = Invented::People[std::size(Invented::People) - 1 - static_cast<size_t>(i)];
        clan.iContribution = 19'000 - 2'500 * i;
    }
    answer._ui32InitTimestamp = server.Clock() + 3 * Day + 4 * Hour;
    session.Send(answer);
    SP_CAMP_NOTICE_INFO notice;
    notice.strNotice = session.Playing->Self->Of<Faction>().Notice;
    session.Send(notice);
}
void TellRanking(GameServer&, Session& session, const CP_CAMP_IFNO& request) {
    Hero& hero = *session.Playing->Self;
    const int side = hero.Of<Faction>().Side;
    SP_CAMP_INFO answer;
    answer.iType = request.iPageType;
    int place = 0;
    const auto add = [&](const std::string& name, int faction) -> stCampRankInfoRealTime& {
        stCampRankInfoRealTime& who = answer._stRanking[place];
        who.iRank = ++place;
        who.iChangeValue = place % 3 == 2 ? 1 : place % 3 == 0 ? -1 : 0;
        who.strName = name;
        who.iDisPosition = faction;
        who.iCampGrade = std::max(11 - place, 1);
        who.iContribution = ContributionAt(place);
        return who;
    };
    if (side != 0 && (request.iPageType == 0 || request.iPageType == side)) {
        stCampRankInfoRealTime& own = add(hero.Name, side);
        own.iJob = hero.Job;
        own.strBangpaName = hero.OwnClan ? hero.OwnClan->Name : "";
        own.iCampGrade = OwnGrade;
        own.iContribution = OwnContribution;
        answer._stMyRanking = own;
    }
    for (int i = 0; i < 14; ++i) {
        const int clan = i % 4;
        if (request.iPageType != 0 && request.iPageType != SideOfClan(clan)) continue;
        stCampRankInfoRealTime& who = add(Invented::People[i], SideOfClan(clan));
        who.iJob = Invented::JobOf(i);
        who.strBangpaName = Invented::Clans[clan].Name;
    }
    session.Send(answer);
}
void TakeNotice(GameServer&, Session& session, const CP_CAMP& request) {
    session.Playing->Self->Of<Faction>().Notice = request.strNotice.Text();
    SP_CAMP answer;
    answer.iType = request.iType;
    session.Send(answer);
    SP_CAMP_INFO_CHANGE news;
    news.iType = 2; // the client asks for it again
    session.Send(news);
}

const Answers<TellFaction, TellRanking, TakeNotice, ChangeFaction> factions(Stage::Playing);
const OwnPart ownFaction([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    const int side = hero.Of<Looks>().Faction = hero.Of<Faction>().Side;
    to._PC_Info.dwDetail |= static_cast<uint32_t>(side) << 1;
});
} // namespace

void JoinFaction(Session& session, int side) {
    Hero& hero = *session.Playing->Self;
    hero.Of<Looks>().Faction = hero.Of<Faction>().Side = side;
    SP_DISPOSITION_CHANGE news;
    news._i32Disposition = side;
    session.Send(news);
}

} // namespace Server
