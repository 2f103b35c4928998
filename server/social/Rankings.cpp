// Rankings, the wanted and the book of fights. They are filled with invented players, who are the same at every start.
#include "server/social/Rankings.h"
#include "protocol/Castles.h"
#include "protocol/Clans.h"
#include "protocol/Events.h"
#include "protocol/Social.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Social.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/Invented.h"
#include "server/Ranks.h"
#include "server/clans/Clan.h"
#include "server/dungeons/Places.h"
#include "server/field/FightBook.h"
#include "server/field/Looks.h"
#include "server/social/WebRankings.h"

namespace Server {

namespace {
constexpr const char* Names[] = {"장산곶매", "흑풍대인", "설화",   "만득이", "돌쇠",       "비단구렁이", "백두산포수",
                                 "청사초롱", "칠복이",   "은장도", "곰방대", "나루터귀신", "무명",       "꽃분이"};
struct ClanOfPerson {
    const char* Name;
    uint32_t Number;
    int Side; // as the factions tell
};
constexpr ClanOfPerson Clans[] = {{"청룡문", 1, 2}, {"현무회", 3, 1}, {"백호단", 2, 1}, {"", 0, 0}};
constexpr uint32_t FirstUnique = 900'001;
constexpr int People = std::size(Names);

struct Contender {
    uint32_t Unique = 0;
    const char* Name = "";
    int Job = 0;
    const char* Clan = "";
    uint32_t ClanNumber = 0;
};
// Those of the castles, where the first ones don't stand or are too few.
constexpr int Others = std::size(Invented::People);
Contender OtherPerson(int i) {
    const Invented::Clan& clan = Invented::Clans[i % 4];
    return {FirstUnique + static_cast<uint32_t>(People + i), Invented::People[i], Invented::JobOf(i), clan.Name,
            clan.Unique};
}

const char* ClanNameOf(int person) {
    return Clans[person % 4].Name;
}
uint32_t ClanNumberOf(int person) {
    return Clans[person % 4].Number;
}

Contender FirstPerson(int i) {
    return {FirstUnique + static_cast<uint32_t>(i), Names[i], i % 7 + 1, ClanNameOf(i), ClanNumberOf(i)};
}

// Every third one is in the game, and the others left some hours ago, in all lists.
constexpr bool IsOnline(int person) {
    return person % 3 == 0;
}

// They are older than the weeks that are ranked, and count as all others do. Their points come to nothing in all.
constexpr int InventedFights = 57;
KillingBookRecord_New InventedFight(int i, uint32_t now) {
    constexpr uint32_t Before = 15 * Days::Day;
    constexpr int FirstPage = 50;   // the older book of fights shows only this one, and has no word for help
    constexpr int NeverRanked = 13; // the first of those who are neither hunted nor villains
    const bool isOfHunted = i % 7 != 3, onlyHelped = i > FirstPage, hasWon = !onlyHelped && i % 10 % 3 == 2,
               fromAmbush = i % 4 == 2;
    const Contender other = isOfHunted ? FirstPerson(i % People) : OtherPerson(NeverRanked + i / 7);
    const bool wasAnswered = i % 5 == 4 || (isOfHunted && !IsOnline(i % People)); // nobody follows who has left
    const auto* clan = std::ranges::find(Clans, std::string_view(other.Clan), &ClanOfPerson::Name);
    KillingBookRecord_New record;
    record._ui32DetailInfo = static_cast<uint32_t>(wasAnswered | other.Job << 8 | onlyHelped << 17 | fromAmbush << 18);
    if (clan != std::end(Clans)) record._ui32DetailInfo |= static_cast<uint32_t>(clan->Side) << 13;
    if (hasWon || onlyHelped) record._ui32DetailInfo |= FightBook::HasKilled;
    record._ui32TimeStamp = now - Before - static_cast<uint32_t>(i + 1) * 5 * Days::Hour;
    record.m_TargetName = other.Name;
    record.m_TargetMunpaName = other.Clan;
    record._stTargetMunpaSimbolInfo = MarkOfInvented(other.Clan);
    record._i32Point = onlyHelped ? 0 : hasWon ? FightBook::Won : FightBook::Lost;
    record._ui32Unique = other.Unique;
    return record;
}

uint32_t LeftAt(int person, uint32_t now) {
    return IsOnline(person) ? now : now - static_cast<uint32_t>(person + 1) * Days::Hour;
}

// Where invented players were seen last, on the map of the open field.
constexpr int OpenField = 101;
Spot LastSeen(int person) {
    constexpr Spot places[] = {{118, 60}, {40, 50}, {60, 30}};
    return places[static_cast<size_t>(person) / 3 % std::size(places)]; // those who are online stand apart
}

// To where somebody is. Invented players have always just left.
template <auto Result, typename Answer>
bool Follow(GameServer& server, Session& session, uint32_t who, int price, Answer answer) {
    const Session* other = server.SessionOf(who);
    const bool isAway = other ? other->At != Stage::Playing || other->Playing->Self->Dungeon.Place
                              : who < FirstUnique || who >= FirstUnique + People + Others;
    if (isAway || !session.Playing->IsAlive() || IsExiled(*session.Playing->Self))
        answer.*Result = ENUM_ALL_ERROR_WARP_FAILED_ERROR;
    else if (!Pay(*session.Playing, Currency::Diamonds, price))
        answer.*Result = ENUM_ALL_ERROR_WARP_MONEY_ERROR;
    session.Send(answer);
    if (answer.*Result != SUCCESS) return false;
    if (other)
        server.LoadMap(session, other->Playing->Self->Map, other->Playing->Self->At);
    else
        server.LoadMap(session, OpenField, LastSeen(static_cast<int>(who - FirstUnique)));
    return true;
}

void FollowVillain(GameServer& server, Session& session, const CP_VILLAIN_WARP& request) {
    constexpr int Price = 30;
    Follow<&SP_VILLAIN_WARP::_i32Result>(server, session, request._dwCharunique, Price, SP_VILLAIN_WARP());
}
bool IsHunted(const Session& player) {
    return player.Playing->Self->Of<Villainy>().Step > 0;
}
void FollowHunted(GameServer& server, Session& session, const CP_MAP_KWANGSAL_WARP& request) {
    const Session* other = server.SessionOf(request._i32TargetUnique);
    if (other && other->At == Stage::Playing && !IsHunted(*other)) {
        SP_MAP_KWANGSAL_WARP answer;
        answer._32Result = ENUM_ALL_ERROR_KWANGSAL_WARP_TARGET_PK_GRADE;
        return session.Send(answer);
    }
    Follow<&SP_MAP_KWANGSAL_WARP::_32Result>(server, session, request._i32TargetUnique, 0, SP_MAP_KWANGSAL_WARP());
}
const Answers<FollowVillain, FollowHunted> ways(Stage::Playing);

const OwnPart fights([](Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    own.killCnt = hero.Of<FightBook>().Kills;
    own.tendency = hero.Of<FightBook>().Points;
    own._PC_Info.dwDetail |= static_cast<uint32_t>(hero.Of<FightBook>().Grade()) << 25;
});

void SayTo(Player& to, const Player& from, const std::string& text) {
    SP_Chat line;
    line.uDetail = static_cast<uint32_t>(enum_ChatType::Monkey);
    line.uFieldUnique = from.Id;
    line.uTime = to.Clock();
    line.Name = from.Self->Name;
    line.Msg = text;
    to.Link.Send(line);
}
} // namespace

// --- Fights between players

void FightBook::Add(const KillingBookRecord_New& record) {
    Records.Insert(0, record);
    if (Records.Count() > Most) Records.RemoveAt(Most);
}

FightBook::Week& FightBook::Of(int week) {
    constexpr int Ranked = 2; // a third one tells who has risen
    Weeks.erase(Weeks.begin(), Weeks.lower_bound(week - Ranked));
    return Weeks[week];
}

int FightBook::Grade() const {
    const int points = Points - Won * Villains; // these don't make a killer
    if (points >= Won) return points < 5 * Won ? 4 : points < 10 * Won ? 5 : 6;
    return Villains == 0 ? 3 : Villains < 5 ? 2 : Villains < 10 ? 1 : 0;
}

// What the client's texts promise: heroes hit monsters harder, killers are weaker.
static const EachSecond standings([](GameServer& server, Session& session) {
    static constexpr std::array percents{5, 3, 1, 0, -1, -3, -5};
    static constexpr std::array attacks{Item_Option::ITO_MELEE_ATTACK, Item_Option::ITO_RANGED_ATTACK,
                                        Item_Option::ITO_SORCERY_ATTACK};
    static constexpr std::array defences{Item_Option::ITO_MELEE_DEF, Item_Option::ITO_RANGED_DEF,
                                         Item_Option::ITO_SORCERY_DEF};
    Hero& hero = *session.Playing->Self;
    const int percent = percents[static_cast<size_t>(hero.Of<FightBook>().Grade())];
    const HeroStats stats = hero.Stats(server.world);
    const auto attack = static_cast<size_t>(server.world.Jobs.at(hero.Job).Attacks);
    const std::map<int, int>& before = hero.Gains[static_cast<int>(GainOf::Standing)].Stats; // doesn't count for itself
    Hero::Gain gain;
    const auto add = [&](Item_Option option, int value) {
        const int kind = static_cast<int>(option);
        const auto own = before.find(kind);
        const int change = (value - (own == before.end() ? 0 : own->second)) * percent / 100;
        if (change != 0) gain.Add(kind, change);
    };
    if (percent > 0) gain.Add(static_cast<int>(Item_Option::ITO_ADD_PVE_ATTACK), stats.Attack * percent / 100);
    if (percent < 0) {
        add(attacks[attack], stats.Attack);
        for (size_t i = 0; i < defences.size(); i++) add(defences[i], stats.Defence[i]);
    }
    SetGain(*session.Playing, server.world, GainOf::Standing, gain);
});

// Clans remember the fights of their members.
static void WriteDown(Clan& clan, const Hero& member, const KillingBookRecord_New& record, int otherJob) {
    constexpr int Kept = 40;
    const bool hasKilled = (record._ui32DetailInfo & FightBook::HasKilled) != 0;
    stMunpaKillList fight;
    fight.strMemberName = member.Name;
    fight.i32MemberJob = member.Job;
    fight.strEnemyName = record.m_TargetName.Text();
    fight.i32EnemyJob = otherJob;
    fight.strEnemyMunpaName = record.m_TargetMunpaName.Text();
    fight.i32EnemyMunpaSYMBOL = record._stTargetMunpaSimbolInfo;
    fight.i32Type = hasKilled ? 0 : 1;
    fight.ui32TimeStamp = record._ui32TimeStamp;
    clan.Fights.Insert(0, fight);
    if (clan.Fights.Count() > Kept) clan.Fights.RemoveAt(Kept);
}

void WriteDown(Player& winner, Player& loser, bool isWar) {
    const auto write = [](Player& player, const Player& other, uint32_t details, int points) {
        Hero& hero = *other.Self;
        KillingBookRecord_New record;
        record._ui32DetailInfo = details | static_cast<uint32_t>(hero.Job | hero.Of<Looks>().Faction << 5) << 8;
        record._ui32TimeStamp = player.Clock();
        record.m_TargetName = hero.Name;
        record._i32Point = points;
        record._ui32Unique = hero.Unique;
        if (hero.OwnClan) {
            record.m_TargetMunpaName = hero.OwnClan->Name;
            record._stTargetMunpaSimbolInfo = hero.OwnClan->Mark;
        }
        if (const auto& clan = player.Self->OwnClan) WriteDown(*clan, *player.Self, record, hero.Job);
        FightBook& book = player.Self->Of<FightBook>();
        book.Add(record);
        book.Points += points;
        return book.Points;
    };
    SP_PcKill news;
    news.iTendency = write(winner, loser, FightBook::HasKilled, isWar ? 0 : FightBook::Won);
    news.iKillCnt = ++winner.Self->Of<FightBook>().Kills;
    ++loser.Self->Of<FightBook>().Deaths;
    const auto week = static_cast<int>(Days::WeekOf(Days::OfPlayers(winner.Clock())));
    ++winner.Self->Of<FightBook>().Of(week).Kills;
    ++loser.Self->Of<FightBook>().Of(week).Deaths;
    winner.Link.Send(news);
    SP_PK_POINT points;
    points._i32_Pk_Point = write(loser, winner, 0, isWar ? 0 : FightBook::Lost);
    loser.Link.Send(points);
    if (const FightTexts& texts = loser.Self->Of<FightTexts>(); texts.SaysAfter(FightWords::Loss))
        SayTo(winner, loser, texts.Loss);
}

// --- Rankings

static int TopOf(enum_RankingType type) {
    constexpr int Level = 60, PowerOfLevel = 130; // as much as heroes with good equipment have for each
    if (type == enum_RankingType::Level) return Level;
    if (type == enum_RankingType::Power) return Level * PowerOfLevel;
    if (type == enum_RankingType::Season) return Level * PowerOfLevel / 3;
    if (type == enum_RankingType::PVP) return 20 * FightBook::Won; // each fight that is won leads past one of them
    return 184'200 / (std::clamp(static_cast<int>(type), 0, 20) + 1);
}
static int ScoreOf(enum_RankingType type, int person) {
    const int difficulty = 3 - std::min(person / 5, 2), wave = 5 - person % 5, seconds = 300 + 20 * person;
    return type == enum_RankingType::WaveDungeon ? difficulty << 24 | wave << 16 | seconds
                                                 : TopOf(type) - TopOf(type) / 20 * person;
}
// In the rankings of dungeons only those stand who have been there. Damage has one for each class.
static bool IsOfDungeon(enum_RankingType type) {
    return type > enum_RankingType::Level;
}
static enum_RankingType DamageRankingOf(int job) {
    using enum enum_RankingType;
    constexpr enum_RankingType rankings[]{DPSSword, DPSArcher, DPSMagition, DPSMonk, DPSDoctor, DPSFighter, DPSGunner};
    return rankings[std::clamp(job, 1, 7) - 1];
}

// The invented ones of a ranking, the best first.
static List<Contender> ContendersIn(enum_RankingType type) {
    const bool isOfClass = IsOfDungeon(type) && type != enum_RankingType::WaveDungeon;
    List<Contender> all;
    const auto add = [&](const Contender& one) {
        if (isOfClass && DamageRankingOf(one.Job) != type) return;
        if (!all.Find([&](const Contender& other) { return std::string_view(other.Name) == one.Name; })) all.Add(one);
    };
    for (int i = 0; i < People; ++i) add(FirstPerson(i));
    for (int i = 0; isOfClass && i < Others; ++i) add(OtherPerson(i)); // a class has few of the first ones
    return all;
}
static int OwnScore(enum_RankingType type, Hero& hero, const World& world) {
    if (type == enum_RankingType::WaveDungeon) return hero.Of<Places::WaveRecord>().Best;
    if (IsOfDungeon(type))
        return type == DamageRankingOf(hero.Job) ? static_cast<int>(hero.Of<Places::DamageScore>().Best) : 0;
    constexpr auto Power = static_cast<int64_t>(BALANCE_POWER_PARTS32::BATTLE_POINT);
    if (type == enum_RankingType::PVP) return hero.Of<FightBook>().Points;
    if (type == enum_RankingType::Level) return hero.Level;
    const int64_t power = hero.Balance(world)._i32PartsArray[Power]; // a season's score goes with it, as for the others
    return static_cast<int>(power * TopOf(type) / TopOf(enum_RankingType::Power));
}
List<InventedFighter> InventedFighters() {
    List<InventedFighter> all;
    for (int i = 0; i < People; ++i)
        all.Add({FirstUnique + static_cast<uint32_t>(i), Names[i], ClanNameOf(i), i % 7 + 1, Clans[i % 4].Side,
                 ScoreOf(enum_RankingType::PVP, i), ScoreOf(enum_RankingType::Level, i)});
    return all;
}
static int PlaceOf(enum_RankingType type, int score) {
    const auto worth = [&](int one) {
        return type == enum_RankingType::WaveDungeon ? Places::WaveRecord::Worth(one) : one;
    };
    return PlaceAmong(ContendersIn(type).Count(), worth(score),
                      [&](int place) { return worth(ScoreOf(type, place - 1)); });
}
int PlaceIn(enum_RankingType ranking, Hero& hero, const World& world) {
    const int score = OwnScore(ranking, hero, world);
    return score == 0 && IsOfDungeon(ranking) ? 0 : PlaceOf(ranking, score);
}

int FightBook::MoreDamage(uint32_t clock) const {
    int place = PlaceOf(enum_RankingType::PVP, Points);
    if (const int lastWeek = PlaceLastWeek(*this, clock); lastWeek != 0) place = std::min(place, lastWeek);
    return place == 1 ? 10 : place == 2 ? 7 : place == 3 ? 5 : place <= 10 ? 3 : 1;
}

static void Ranking(GameServer& server, Session& session, const CP_RANKING& request) {
    Hero& hero = *session.Playing->Self;
    const auto type = enum_RankingType{request._iType};
    SP_RANKING answer;
    answer._iType = request._iType;
    answer._myRank._wUserName = hero.Name;
    const int top = TopOf(type), own = OwnScore(type, hero, server.world), place = PlaceIn(type, hero, server.world);
    const List<Contender> others = ContendersIn(type);
    const int ownPlace = place == 0 ? others.Count() : place - 1;
    const auto lastRankAt = [&](int i) { // the second and third of each three have changed places
        const int other = i % 3 == 1 ? i + 1 : i % 3 == 2 ? i - 1 : i;
        return (other == ownPlace || other >= others.Count() ? i : other) + 1;
    };
    for (int i = 0; i < others.Count() + (place != 0); ++i) {
        stRankingInfo& rank = answer._powerRankList[i];
        rank.i32rank = i + 1;
        if (i == ownPlace) {
            rank._i32lastrank = i + 1;
            rank.dwcharunique = hero.Unique;
            rank._wUserName = hero.Name;
            rank.m_byJob = static_cast<uint8_t>(hero.Job);
            if (hero.OwnClan) rank.dwGuildunique = hero.OwnClan->Unique;
            if (hero.OwnClan) rank._wGuildName = hero.OwnClan->Name;
            rank._i32score = rank._i32lastscore = own;
            answer._myRank = rank;
            continue;
        }
        const int person = OtherAt(i, ownPlace);
        rank._i32lastrank = lastRankAt(i);
        rank.dwcharunique = others[person].Unique;
        rank._wUserName = others[person].Name;
        rank.m_byJob = static_cast<uint8_t>(others[person].Job);
        rank.dwGuildunique = others[person].ClanNumber;
        rank._wGuildName = others[person].Clan;
        rank._i32score = ScoreOf(type, person);
        const int risen = rank._i32lastrank - rank.i32rank; // who has passed another had less than that one
        rank._i32lastscore = rank._i32score + (risen != 0 ? -risen * top / 30 : i % 3 == 0 ? top / 60 : 0);
    }
    session.Send(answer);
}

static void ListVillains(GameServer& server, Session& session, const CP_VILLAIN_RANK_LIST&) {
    constexpr int Ranked = 9, Leaders = 4; // who lead clans are none, and the hunted are followed for nothing
    SP_VILLAIN_RANK_LIST answer;
    for (int i = 0; i < Ranked; ++i) {
        stVillainInfo_Client& villain = answer._aVillainRankList[i];
        const Contender person = OtherPerson(Leaders + i);
        villain._dwCharunique = person.Unique;
        villain._ui32MunpaUnique = person.ClanNumber;
        villain._i32JobCode = person.Job;
        villain._wUserNickName = person.Name;
        villain._wMunpaName = person.Clan;
        villain._dwLastLoginTimeStamp = LeftAt(i, server.Clock());
        villain._bIsPlay = IsOnline(i);
    }
    if (const Hero& hero = *session.Playing->Self; IsHunted(session)) {
        stVillainInfo_Client& own = answer._aVillainRankList[Ranked];
        answer._i32MyRank = Ranked + 1;
        own._dwCharunique = hero.Unique;
        own._i32JobCode = hero.Job;
        own._wUserNickName = hero.Name;
        own._dwLastLoginTimeStamp = server.Clock();
        own._bIsPlay = true;
        if (hero.OwnClan) own._ui32MunpaUnique = hero.OwnClan->Unique;
        if (hero.OwnClan) own._wMunpaName = hero.OwnClan->Name;
    }
    session.Send(answer);
}

// Villains who play and those who are invented, by the price on their heads.
static void ListHunted(GameServer& server, Session& session, const CP_WORLD_HAKSALLIST& request) {
    List<stServerHaksalPlayerInfo> all;
    const auto add = [&](uint32_t unique, const std::string& name, int job, bool isOnline) -> auto& {
        stServerHaksalPlayerInfo hunted;
        hunted._ui32CharUnique = unique;
        hunted._ui32Detail = static_cast<uint32_t>(job) | (isOnline ? 1u << 12 : 0);
        hunted._wcName = name;
        all.Add(hunted);
        return all.Last();
    };
    const auto setClan = [](stServerHaksalPlayerInfo& hunted, const std::string& name, int symbol) {
        hunted._wcGuildName = name;
        hunted._ui32Detail |= static_cast<uint32_t>(symbol & 255) << 4; // a whole mark has no room in it
    };
    for (const Session* other : server.Players()) {
        if (other->Channel != session.Channel || !IsHunted(*other)) continue;
        Hero& hero = *other->Playing->Self;
        const FightBook& fights = hero.Of<FightBook>();
        stServerHaksalPlayerInfo& hunted = add(hero.Unique, hero.Name, hero.Job, true);
        hunted._ui32KillDeath = static_cast<uint32_t>(fights.Kills & 0xFFFF) | static_cast<uint32_t>(fights.Deaths)
                                                                                   << 16;
        hunted._ui32LastLoginTime = server.Clock();
        hunted._ui32ExpectReward = static_cast<uint32_t>(BountyOf(hero));
        if (hero.OwnClan) setClan(hunted, hero.OwnClan->Name, hero.OwnClan->Mark._i32SymbolIndex);
    }
    for (int person = 0; person < People; ++person) {
        const Contender one = FirstPerson(person);
        stServerHaksalPlayerInfo& hunted = add(one.Unique, one.Name, one.Job, IsOnline(person));
        const auto kills = static_cast<uint32_t>(60 - person * 4);
        hunted._ui32KillDeath = kills | static_cast<uint32_t>(person + 2) << 16;
        hunted._ui32LastLoginTime = LeftAt(person, server.Clock());
        hunted._ui32ExpectReward = static_cast<uint32_t>(Villainy{.Step = Villainy::Worst - person / 4}.Price());
        setClan(hunted, one.Clan, MarkOfInvented(one.Clan)._i32SymbolIndex);
    }
    all.Sort([](const auto& a, const auto& b) { return a._ui32ExpectReward > b._ui32ExpectReward; });
    SP_WORLD_HAKSALLIST answer;
    answer._32Page = request._i32Page;
    const int inPage = answer._stHaksalPlayerInfo.Count();
    const int64_t first = int64_t{std::max(request._i32Page, 1) - 1} * inPage;
    for (int i = 0; i < inPage && all.Has(first + i); ++i) answer._stHaksalPlayerInfo[i] = all[first + i];
    session.Send(answer);
}

// Whom one can follow on a map: villains, and some of those who are invented.
static void ListHuntedThere(GameServer& server, Session& session, const CP_MAP_HAKSALLIST& request) {
    constexpr int Invented = 7;
    List<stHaksalPlayerInfo> hunted;
    const auto add = [&](uint32_t unique, const std::string& name, Spot at) {
        stHaksalPlayerInfo killer;
        killer._ui32Unique = unique;
        killer._ui32Position = at.Packed();
        killer._wcName = name;
        hunted.Add(killer);
    };
    for (const Session* other : server.Players()) {
        Hero& hero = *other->Playing->Self;
        if (hero.Map == request._i32MapIndex && other->Channel == session.Channel && IsHunted(*other))
            add(hero.Unique, hero.Name, hero.At);
    }
    for (int i = 0; i < Invented && request._i32MapIndex == OpenField; ++i)
        if (IsOnline(i)) add(FirstPerson(i).Unique, Names[i], LastSeen(i));
    SP_MAP_HAKSALLIST answer;
    const int inPage = answer._stHaksalPlayerInfo.Count();
    for (int first = 0; first == 0 || first < hunted.Count(); first += inPage) {
        answer = {};
        answer._32Page = first / inPage + 1;
        for (int i = 0; i < inPage && hunted.Has(first + i); ++i) answer._stHaksalPlayerInfo[i] = hunted[first + i];
        session.Send(answer);
    }
}

static const ForTrying firstFights([](Hero& hero) { hero.Of<FightBook>().HasInvented = true; });

static void ListKills(GameServer& server, Session& session, const CP_KillingBook_List& request) {
    FightBook& book = session.Playing->Self->Of<FightBook>();
    for (int i = 0; !book.HasInvented && i < InventedFights && book.Records.Count() < FightBook::Most; ++i) {
        book.Records.Add(InventedFight(i, server.Clock()));
        const int points = book.Records.Last()._i32Point;
        book.Kills += points > 0;
        book.Deaths += points < 0;
        book.Points += points;
    }
    book.HasInvented = true;
    SP_KillingBook_List answer;
    const int inPage = answer.m_KillingBookList.Count();
    answer.i32CurrentPage = request.i32Page;
    answer.i32PageEnd = static_cast<uint32_t>((book.Records.Count() - 1) / inPage);
    const FightTexts& texts = session.Playing->Self->Of<FightTexts>();
    answer.m_dwMsgOnOff = texts.Switches;
    answer.strWinMsg = texts.Win;
    answer.strLoseMsg = texts.Loss;
    answer.strMonkeyMsg = texts.Mockery;
    for (int i = 0; i < inPage; ++i)
        if (const int64_t place = int64_t{request.i32Page} * inPage + i; book.Records.Has(place))
            answer.m_KillingBookList[i] = book.Records[place];
    session.Send(answer);
}

// Each record can be answered once: a death with revenge, which leads to the other one, and a kill with mockery.
static void AnswerKill(GameServer& server, Session& session, const CP_Revenge& request) {
    constexpr int WayPrice = 100, MockeryPrice = 5000;
    Player& player = *session.Playing;
    KillingBookRecord_New* record = player.Self->Of<FightBook>().Records.Find([&](const KillingBookRecord_New& one) {
        return one._ui32TimeStamp == request._ui32RecordTimestamp &&
               (one._ui32Unique == request._ui32RecordCharUnique || request._ui32RecordCharUnique == 0);
    });
    SP_Revenge answer;
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    if (!record || (record->_ui32DetailInfo & FightBook::IsAnswered) != 0) return session.Send(answer);
    if ((record->_ui32DetailInfo & FightBook::HasKilled) == 0) {
        if (Follow<&SP_Revenge::iResult>(server, session, record->_ui32Unique, WayPrice, SP_Revenge()))
            record->_ui32DetailInfo |= FightBook::IsAnswered;
        return;
    }
    if (Pay(player, Currency::Coins, MockeryPrice)) {
        answer.iResult = SUCCESS;
        record->_ui32DetailInfo |= FightBook::IsAnswered;
        if (const Session* other = server.SessionOf(record->_ui32Unique); other && other->At == Stage::Playing)
            SayTo(*other->Playing, player, player.Self->Of<FightTexts>().Mockery);
    }
    session.Send(answer);
}
static void SetKillText(GameServer&, Session& session, const CP_KillingBook_Msg& request) {
    session.Playing->Self->Of<FightTexts>() = {request.m_dwMsgOnOff, request.strWinMsg, request.strLoseMsg,
                                               request.strMonkeyMsg};
    session.Send(SP_KillingBook_Msg());
}

static const Answers<Ranking, ListVillains, ListHunted, ListHuntedThere, ListKills, AnswerKill, SetKillText>
    requestsOfRankings(Stage::Playing);

} // namespace Server
