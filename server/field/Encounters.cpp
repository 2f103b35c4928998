// Visitors of hunting grounds. After a player has killed many monsters, somebody comes who should be fought by hand. He
// is as strong as the monsters there and leaves everybody alone who doesn't strike him, as automatic hunting doesn't.
// He announces his moves as bosses do (bossmoves.txt), and leaves when three of them in a row have hit. Every fourth
// visitor is the one who belongs to this ground, and players are told before that he comes next. world/encounters.txt
// says who comes where, what he brings and what he says.
#include "server/field/Encounters.h"

#include "protocol/Social.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Social.h"
#include "server/events/GuestsOfDay.h"
#include "server/field/Field.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
constexpr int Heard = 30; // so many tiles away players are told of a visitor; bosses are announced on the whole map

// How a visitor belongs to a hunting ground.
enum class VisitorKind {
    Usual, // comes in random order
    Own,   // belongs to this ground and comes every fourth time
    Rare,
};
VisitorKind ReadVisitorKind(const std::string& word) {
    static const std::map<std::string, VisitorKind> Kinds{
        {"usual", VisitorKind::Usual}, {"own", VisitorKind::Own}, {"rare", VisitorKind::Rare}};
    return Kinds.at(word);
}

struct Encounter {
    const NpcKind* Kind = nullptr;
    std::string Comes, Escapes; // Escapes: what he says when he leaves
    List<int> Maps;
    VisitorKind As = VisitorKind::Usual;
    int Count = 1;
    // both compared to common monsters there. Life: of each, in percent; Kills: how many he counts as for experience
    // and coins
    int Life = 0, Kills = 0;
};
struct Encounters {
    explicit Encounters(const World& world) {
        for (const Table::Row& row : world.OwnTable("encounters").Rows())
            All.Add({&world.Npcs.at(row.Int("npc")), row.Text("comes"), row.Text("escapes"), row.Ints("maps"),
                     ReadVisitorKind(row.Text("kind")), row.Int("count"), row.Int("life"), row.Int("kills")});
    }
    const Encounter* Of(const NpcKind& kind) const {
        const auto found = std::ranges::find(All, kind.Index, [](const Encounter& one) { return one.Kind->Index; });
        return found == All.end() ? nullptr : &*found;
    }
    List<Encounter> All;
};

// What a player has hunted, and whom he has met, on all grounds together.
struct HuntOnGrounds {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // a restart loses only a few minutes of hunting
    int Kills = 0, Next = 0; // Kills: of common monsters since the last visitor; Next: at how many the next one comes
    int Turn = 0;            // how many visitors have come, without the guests of the day
    int Last = 0;            // the usual visitor who has come last
    std::set<int> Met;       // usual visitors who have come in this round
};
} // namespace

int MarkOf(const World& world, const MapKind& map) {
    for (const Place& place : map.Places) {
        const NpcKind& lord = world.Npcs.at(place.Npc);
        for (const Drop& drop : lord.Drops)
            if (lord.IsBoss && drop.Percent >= 100 && world.Items.at(drop.Item).Is(ItemDetailType::Material_Item))
                return drop.Item;
    }
    return 0;
}

int MarkFor(const World& world, int level) {
    const NpcKind* prey = world.PreyFor(level);
    for (const auto& [index, map] : world.Maps)
        if (prey && std::ranges::find(map.Places, prey->Index, &Place::Npc) != map.Places.end())
            if (const int mark = MarkOf(world, map)) return mark;
    return 0;
}

namespace {
struct KillRange {
    int Least = 0, Most = 0;
    int Usual() const { return (Least + Most) / 2; }
};
// How many kills lie between two visitors, which takes four or five minutes.
KillRange KillsBetweenVisitors() {
    return {.Least = 24, .Most = 32};
}
constexpr int TurnOfOwn = 4;  // every fourth visitor is the one who belongs to the ground
constexpr int RareOneOf = 20; // a rare visitor comes once in so many times

// The visitors who can come to a map.
struct Visitors {
    List<const Encounter*> Usual, Rare;
    const Encounter* Own = nullptr; // the one who belongs to this ground

    Visitors(const World& world, int map) {
        for (const Encounter& one : world.Of<Encounters>().All) {
            if (!one.Maps.Contains(map)) continue;
            switch (one.As) {
            case VisitorKind::Usual: Usual.Add(&one); break;
            case VisitorKind::Own: Own = &one; break;
            case VisitorKind::Rare: Rare.Add(&one); break;
            }
        }
    }
    bool IsTurnOfOwn(int turn) const { return Own && turn % TurnOfOwn == 0; }
    // Begins the next turn and chooses who comes in it.
    const Encounter& TakeTurn(HuntOnGrounds& hunt, Chance& chance) const {
        ++hunt.Turn;
        if (IsTurnOfOwn(hunt.Turn)) return *Own;
        for (const Encounter* rare : Rare)
            if (chance.Range(1, RareOneOf) == 1) return *rare;
        return TakeUsual(hunt, chance);
    }

private:
    // A usual visitor. All of them come before one comes again.
    const Encounter& TakeUsual(HuntOnGrounds& hunt, Chance& chance) const {
        const auto hasBeen = [&](const Encounter* one) { return hunt.Met.contains(one->Kind->Index); };
        if (std::ranges::all_of(Usual, hasBeen)) hunt.Met = {hunt.Last};
        List<const Encounter*> left = Usual;
        if (left.Count() > 1) left.RemoveAll(hasBeen);
        const Encounter& next = *left[hunt.Turn == 1 ? 0 : chance.Range(0, left.Count() - 1)];
        hunt.Last = next.Kind->Index;
        hunt.Met.insert(hunt.Last);
        return next;
    }
};
} // namespace

void Field::NoteHunt(const NpcKind& prey, const Player& by, bool isOutwitted) {
    constexpr int First = 15; // kills until the first visitor
    HuntOnGrounds& hunt = by.Self->Of<HuntOnGrounds>();
    if (hunt.Next == 0) hunt.Next = First;
    hunt.Kills += isOutwitted ? 2 : 1; // an outwitted monster counts twice
    const auto waitsNear = [&](const Npc& npc) {
        return npc.Kind->IsVisitor() && npc.At.StepsTo(by.Self->At) <= Heard;
    };
    if (hunt.Kills < hunt.Next || by.Listens() || std::ranges::any_of(npcs, waitsNear)) return;
    const Visitors visitors(world, map.Index);
    if (visitors.Usual.Empty()) return;
    const int ofDay = TakeTurnOfGuest(by, prey); // the guest of the day takes no turn from the other visitors
    const NpcKind& coming = ofDay != 0 ? world.Npcs.at(ofDay) : *visitors.TakeTurn(hunt, chance).Kind;
    hunt.Kills = 0;
    const KillRange between = KillsBetweenVisitors();
    hunt.Next = chance.Range(between.Least, between.Most);
    SendVisitor(coming, prey, by);
    if (visitors.IsTurnOfOwn(hunt.Turn + 1) && !IsGuestNext(by, prey))
        TellOne(by.Link, NoticeLook::Good, fmt::format("이 사냥터의 다음 손님 : {}", visitors.Own->Kind->Name));
}

// A visitor with the strength of the monsters there. He can leave the mark of the ground's boss.
static NpcKind VisitorLike(const World& world, const Encounter& encounter, const NpcKind& like, int mark) {
    // below level 20 monsters fall after a few blows, so visitors get ten times their life
    constexpr int FirstGear = 20, Longer = 10;
    constexpr int MarksOfUsual = 50, Certain = 100; // how likely he leaves a mark, in percent
    NpcKind kind = *encounter.Kind;
    kind.Like = &world.Npcs.at(like.Index);
    kind.TakeStrengthOf(like);
    kind.Hp = static_cast<int>(int64_t{like.Hp} * encounter.Life / 100) * (like.Level < FirstGear ? Longer : 1);
    kind.Exp = like.Exp * encounter.Kills;
    kind.Coins = like.Coins * encounter.Kills;
    if (mark != 0) kind.Drops.Add({mark, encounter.As == VisitorKind::Usual ? MarksOfUsual : Certain, 1, 1});
    return kind;
}
Spot Field::SpotInView(Spot of) const {
    constexpr int Most = 5, Tries = 30; // Most: in tiles
    Spot at = of;
    for (int tries = 0; tries < Tries && at.StepsTo(of) < Most - 1; tries++) {
        const int x = chance.Range(-Most, Most), y = chance.Range(-Most, Most);
        // Where there is room he comes from above: clients have the chat and warnings below the player.
        const bool isTurnedRound = x + y < 0 && tries < Tries / 2;
        const Spot there = WayTo(of, isTurnedRound ? Spot{of.X - x, of.Y - y} : Spot{of.X + x, of.Y + y});
        if (there.StepsTo(of) > at.StepsTo(of)) at = there;
    }
    return at;
}
void Field::SendVisitor(const NpcKind& who, const NpcKind& like, const Player& to) {
    constexpr int StayMs = 600'000;
    const Encounter* encounter = world.Of<Encounters>().Of(who);
    if (!encounter) return;
    NpcKind& kind = met[{who.Index, like.Index}];
    if (!kind.IsVisitor()) kind = VisitorLike(world, *encounter, like, MarkOf(world, map));
    summons.Add({&kind, encounter->Count, SpotInView(to.Self->At), StayMs});
}

bool Field::Meet(const Player& player, const NpcKind& who) {
    const Npc* nearest = nullptr;
    for (const Npc& npc : npcs)
        if (npc.Kind->IsMonster && npc.Kind->ComesByItself() && !npc.Kind->IsBoss &&
            (!nearest || npc.Lair.StepsTo(player.Self->At) < nearest->Lair.StepsTo(player.Self->At)))
            nearest = &npc;
    if (!nearest || !world.Of<Encounters>().Of(who)) return false;
    SendVisitor(who, *nearest->Kind, player);
    return true;
}

void Field::Announce(const Npc& npc) const {
    SP_Chat_System news;
    news.iSystemType = static_cast<int>(enum_SystemMsgType::MonsterAppear);
    news.uIndex = npc.Kind->Index;
    news.uVar1 = static_cast<uint32_t>(map.Index);
    news.uVar2 = npc.At.Packed();
    for (Player* player : players)
        if (!npc.Kind->IsVisitor() || npc.At.StepsTo(player->Self->At) <= Heard) player->Link.Send(news);
    if (npc.Kind->IsVisitor()) Say(npc.Id, world.Of<Encounters>().Of(*npc.Kind)->Comes);
}
void Field::Say(uint32_t id, const std::string& words) const {
    if (words.empty()) return;
    SP_Chat line;
    line.uDetail = static_cast<uint32_t>(enum_ChatType::Normal);
    line.uFieldUnique = id;
    line.uTime = Seconds();
    line.Msg = words;
    for (Player* player : players)
        if (player->Seen.contains(id)) player->Link.Send(line);
}

bool Field::AreOfOneGroup(const Npc& one, const Npc& other) { // others of their kind may have come to another player
    return one.Kind == other.Kind && one.Lair == other.Lair;
}
// Whether others of the visitor's group are still alive. They fight together, and only the last one leaves what they
// carry.
bool Field::HasFellows(const Npc& npc) const {
    return npc.Kind->IsVisitor() && std::ranges::any_of(npcs, [&](const Npc& other) {
               return &other != &npc && AreOfOneGroup(other, npc) && other.IsAlive();
           });
}
Player* Field::FoeOfFellows(const Npc& npc) const {
    if (!npc.Kind->IsVisitor()) return nullptr;
    for (const Npc& other : npcs)
        if (AreOfOneGroup(other, npc) && other.IsAlive() && other.Target) return other.Target;
    return nullptr;
}

int Field::HitsOfFellows(const Npc& npc) const {
    int hits = 0;
    for (const Npc& fellow : npcs)
        if (AreOfOneGroup(fellow, npc)) hits += fellow.HitsOnFoe;
    return hits;
}

// Lets a visitor leave when his time is over. A fight lasts at least two minutes, however long he has waited before,
// and goes on while somebody strikes him.
void Field::LeaveInTime(Npc& npc) {
    constexpr int FightMs = 120'000, GoesOnMs = 20'000;
    if (!npc.Kind->IsVisitor() || npc.GoneAt <= now) return;
    if (npc.Target && npc.FoughtSince != 0) npc.GoneAt = std::max(npc.FoughtSince + FightMs, now + GoesOnMs);
    if (HitsOfFellows(npc) < HitsUntilGone) return;
    Say(npc.Id, world.Of<Encounters>().Of(*npc.Kind)->Escapes);
    for (Npc& fellow : npcs)
        if (AreOfOneGroup(fellow, npc)) fellow.GoneAt = now;
}

void Field::TellEscape(const Npc& npc) const {
    const auto isFought = [&](const Npc& one) { return AreOfOneGroup(one, npc) && one.IsAlive() && one.Target; };
    const auto first = std::ranges::find_if(npcs, isFought); // the first of a group tells it for all
    if (!npc.Kind->IsVisitor() || first == npcs.end() || &*first != &npc) return;
    const Player& player = *npc.Target;
    const HuntOnGrounds& hunt = player.Self->Of<HuntOnGrounds>();
    const int kills = std::max(1, hunt.Next - hunt.Kills);
    TellOne(player.Link, NoticeLook::Banner, fmt::format("{} : 달아났습니다!", npc.Kind->Name));
    const int untilGuest = kills + KillsBetweenVisitors().Usual(); // one more visitor comes before the guest does
    TellOne(player.Link, NoticeLook::Bad,
            IsGuestToFell(player, *npc.Kind)
                ? fmt::format("오늘의 손님은 몬스터를 {}마리쯤 더 잡으면 다시 옵니다.", untilGuest)
                : fmt::format("몬스터를 {}마리 더 잡으면 다음 손님이 옵니다.", kills));
}

} // namespace Server
