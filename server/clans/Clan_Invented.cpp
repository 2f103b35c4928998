// Invented clans and people: the clans that exist from the start, and the people who apply to clans of players.
#include "protocol/Login.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/World.h"
#include "server/Days.h"
#include "server/GameServer.h"
#include "server/Invented.h"
#include "server/clans/Clan.h"
#include "server/clans/Membership.h"

namespace Server {

namespace {
constexpr int Man = static_cast<int>(GENDER_TYPE::MALE), Woman = static_cast<int>(GENDER_TYPE::FEMALE);
namespace ClassOf {
constexpr int Archer = static_cast<int>(PCJob::Archer), Magician = static_cast<int>(PCJob::Magician),
              Monk = static_cast<int>(PCJob::Monk), Doctor = static_cast<int>(PCJob::Doctor),
              Gunner = static_cast<int>(PCJob::Gunner);
} // namespace ClassOf

stMunpaSymbolInfo MarkOf(int symbol, int border, int color, int borderColor) {
    stMunpaSymbolInfo mark;
    mark._i32SymbolIndex = symbol;
    mark._i32borderIndex = border;
    mark._i32Color = color;
    mark._i32borderColor = borderColor;
    return mark;
}

// Invented people who want to join clans of players, one after the other. Their numbers are kept with those clans.
struct Guests {
    // These numbers must stay clear of those that Clan::First gives out, ten for each clan: clan
    // 10 would end at FirstMember + 100, and clan 11 would already collide with the first guest.
    static constexpr uint32_t First = Invented::FirstMember + 101;
    // Has to stay the first member that isn't static: Guests{now} fills it, and the applicants
    // below copy it as they are made.
    uint32_t Now; // they apply at this time
    Clan::Applicant Galaxy{First, "은하수", ClassOf::Archer, Woman, 34, "꾸준히 하겠습니다", Now},
        DarkCloud{First + 1, "먹구름", ClassOf::Monk, Man, 61, "토벌 좋아합니다", Now},
        Plum{First + 10, "매화", ClassOf::Magician, Woman, 45, "매일 출석할게요", Now},
        PineWind{First + 11, "솔바람", ClassOf::Doctor, Man, 52, "함께 싸우겠습니다", Now},
        Kite{First + 2, "솔개", ClassOf::Gunner, Man, 12, "", Now};
};
} // namespace

// Finds the mark by name alone, so it also serves where only the name of a clan is known, as in
// the list of fights below.
stMunpaSymbolInfo MarkOfInvented(std::string_view clan) {
    static const std::pair<std::string_view, stMunpaSymbolInfo> known[]{
        {Invented::DragonClan.Name, MarkOf(2, 1, 3, 2)},
        {Invented::TigerClan.Name, MarkOf(7, 2, 6, 3)},
        {Invented::TortoiseClan.Name, MarkOf(3, 3, 8, 7)},
        {Invented::BirdClan.Name, MarkOf(4, 4, 1, 2)}};
    for (const auto& [name, mark] : known)
        if (name == clan) return mark;
    // No name means no clan and gives the empty mark; names that aren't in the table share one
    // mark.
    return clan.empty() ? stMunpaSymbolInfo() : MarkOf(8, 5, 8, 2);
}

ClanBanner Clan::Banner() const {
    // Numbers from FirstMember on belong to invented people, so the master's number shows who
    // leads. A clan without members counts as not led by a player; the check for that must come
    // first, before Master is asked.
    const bool isLedByPlayer = !Members.Empty() && Master().Unique < Invented::FirstMember;
    // The name counts only if no player leads the clan. A player's clan that bears an invented
    // name still gets the banner of its own number.
    for (const Invented::Clan& invented : Invented::Clans)
        if (!isLedByPlayer && Name == invented.Name) return invented.Banner;
    return ClanBanner{Unique};
}

List<std::shared_ptr<Clan>> Clan::First(uint32_t now) {
    using Days::Hour, Days::Day;
    constexpr int ViceMaster = static_cast<int>(MunpaMemberClass::ViceMaster);
    constexpr int Elder = static_cast<int>(MunpaMemberClass::Elder);
    constexpr int Village = 101;
    // Who the members are follows from the clan, so that the same people fight for it at castles. The lists below only
    // say what each does in it; the master comes first.
    const auto make = [now](const Invented::Clan& known, Clan clan) {
        // The members of one clan must not be more than this, or their numbers would run into
        // those of the next clan.
        constexpr uint32_t NumbersOfClan = 10;
        clan.Name = known.Name;
        clan.Mark = MarkOfInvented(clan.Name);
        // Marks the present day of clans as already begun for this clan.
        clan.Today = Days::OfClans(now);
        for (int i = 0; i < clan.Members.Count(); ++i) {
            const int person = Invented::PersonOf(known, i);
            Member& member = clan.Members[i];
            // For the third member of clan 2, i is 2, which gives FirstMember + 10 + 2 + 1 =
            // FirstMember + 13. The order of the lists below therefore decides the numbers, and
            // through PersonOf also who somebody is.
            member.Unique = Invented::FirstMember + (clan.Unique - 1) * NumbersOfClan + static_cast<uint32_t>(i) + 1;
            member.Name = Invented::People[person];
            member.Job = Invented::JobOf(person);
            member.Gender = Invented::GenderOf(person);
        }
        // There was no yesterday for a new clan, so it starts with the same count as today.
        clan.CameYesterday = clan.CameToday();
        return std::make_shared<Clan>(std::move(clan));
    };
    // Absences are counted back from now, so they are equally long whenever the clans are made.
    // Unique must differ between the clans, since the numbers of their members are built from it.
    // BirdClan has a mark above but isn't founded here.
    return {
        make(
            Invented::DragonClan,
            {.Unique = 1,
             .Intro = "동쪽 마을을 지키는 이들이 모였습니다. 누구나 환영합니다.",
             .Notice = "매일 출석하고, 임무는 함께 합시다.\n토벌은 저녁 아홉 시에 시작합니다.",
             .Level = 3,
             .Exp = 5200,
             .Rubies = 1250,
             .Coins = 384000,
             .Members = {{.Rank = MasterRank, .Given = 5200, .GivenThisWeek = 140, .Map = Village, .HasAttended = true},
                         {.Rank = ViceMaster, .Given = 3100, .GivenThisWeek = 90, .Map = Village, .HasAttended = true},
                         {.Rank = Elder, .Given = 900, .LeftAt = now - 5 * Hour, .HasAttended = true},
                         {.Given = 120, .GivenThisWeek = 40, .LeftAt = now - 3 * Day}}}),
        make(Invented::TigerClan,
             {.Unique = 2,
              .Intro = "신청해 주시면 답을 드립니다.",
              .Joining = ClanJoining::ByApplication,
              .Level = 2,
              .Exp = 2100,
              .Members = {{.Rank = MasterRank, .Given = 700, .GivenThisWeek = 10, .LeftAt = now - Hour},
                          {.Rank = ViceMaster, .Given = 540, .GivenThisWeek = 10, .LeftAt = now - 2 * Hour},
                          {.Given = 210, .LeftAt = now - Day},
                          {.Given = 150, .LeftAt = now - 2 * Day}}}),
        make(Invented::TortoiseClan, {.Unique = 3,
                                      .Intro = "지금은 사람을 받지 않습니다.",
                                      .Joining = ClanJoining::Nobody,
                                      .Exp = 400,
                                      .Members = {{.Rank = MasterRank, .Given = 300, .LeftAt = now - 2 * Day},
                                                  {.Given = 60, .LeftAt = now - 3 * Day},
                                                  {.Given = 30, .LeftAt = now - 3 * Day},
                                                  {.Given = 10, .LeftAt = now - 3 * Day}}}),
    };
}

// --- For the clans of players
void Clan::FillForTrying(const GameServer& server) {
    using Days::Day;
    // The founder must already be in Members, because First() is used below without a check;
    // FoundClan calls Take before this.
    const uint32_t now = server.Clock();
    const Guests guests{now};
    Level = 8;
    Exp = 70'000;
    Rubies = RubiesForTrying;
    Coins = CoinsForTrying;
    // Plum and PineWind are missing here because they become members below; nobody should be both.
    Applicants = {guests.Galaxy, guests.DarkCloud, guests.Kite};
    Members.First().Given = 1'000; // enough for the rewards of all raids
    // She is put on the founder's map and has no LeftAt, so she counts as being in the game.
    Members.Add({.Unique = guests.Plum.Unique,
                 .Name = guests.Plum.Name,
                 .Job = guests.Plum.Job,
                 .Gender = guests.Plum.Gender,
                 .Given = 820,
                 .GivenThisWeek = 60,
                 .Map = Members.First().Map});
    Members.Add({.Unique = guests.PineWind.Unique,
                 .Name = guests.PineWind.Name,
                 .Job = guests.PineWind.Job,
                 .Given = 310,
                 .Map = Members.First().Map, // he comes back when he has something to say
                 .LeftAt = now - Day});
    // The log has to agree with the two members added above. The gift after them is only an entry
    // and doesn't change Coins, which are set above.
    Note(server, ClanEvent::Joined, guests.Plum.Name);
    Note(server, ClanEvent::Joined, guests.PineWind.Name);
    Note(server, ClanEvent::CoinsGiven, guests.Plum.Name, 50'000);
    const Invented::Clan& enemy = Invented::TigerClan;
    // One fight of each outcome, both between the same two people and at the same time, so that
    // the list shows a victory and a defeat.
    for (const auto end : {stMunpaKillList::HasWon, stMunpaKillList::HasDied}) {
        stMunpaKillList fight;
        fight.strMemberName = guests.Plum.Name;
        fight.i32MemberJob = guests.Plum.Job;
        fight.strEnemyName = enemy.Master;
        fight.i32EnemyJob = ClassOf::Monk;
        fight.strEnemyMunpaName = enemy.Name;
        fight.i32EnemyMunpaSYMBOL = MarkOfInvented(enemy.Name);
        fight.i32Type = end;
        fight.ui32TimeStamp = now;
        Fights.Add(fight);
    }
}
// NextGuest offers them in this order, so it decides who applies first.
List<Clan::Applicant> Clan::AllGuests(uint32_t now) {
    const Guests guests{now};
    return {guests.Galaxy, guests.DarkCloud, guests.Plum, guests.PineWind, guests.Kite};
}
// Returns the first guest who is neither a member nor an applicant. If Galaxy has joined and
// DarkCloud has applied, Plum is next. After FillForTrying all five are taken, so there is none
// until one of them is gone.
std::optional<Clan::Applicant> Clan::NextGuest(uint32_t now) {
    // The list lives only as long as this loop, so the guest is returned as a copy.
    for (const Applicant& guest : AllGuests(now))
        if (!Find(guest.Unique) && !HasApplied(guest.Unique)) return guest;
    return std::nullopt;
}

} // namespace Server
