// Who comes to a hunting ground for a while, after so many of its monsters have fallen: somebody who wants to be fought
// by hand. He lets everybody be who doesn't strike him, as automatic hunting doesn't, is as strong as those that are
// hunted there, and announces his moves as bosses do (bossmoves.txt). Three of them in a row that hit, and he has had
// his fun and is gone. Each fourth is the one who belongs to that ground, and the one before tells of
// him. world/encounters.txt tells who comes where, what he is worth, and what he says.
#include "server/field/Encounters.h"

#include "protocol/Social.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Social.h"
#include "server/events/GuestsOfDay.h"
#include "server/field/Field.h"
#include "server/social/Orders.h"

namespace Server {

namespace {
constexpr int Heard = 30; // tiles; of a boss all over the map

struct Encounter {
    const NpcKind* Kind = nullptr;
    std::string Comes, Escapes; // what he says
    List<int> Maps;
    int OneOf = 1; // this one comes once in so many times; 1 by chance with the others
    int Count = 1;
    int Life = 0, Kills = 0; // the life of each in percent, and its worth in kills, of common monsters there
};
struct Encounters {
    explicit Encounters(const World& world) {
        for (const Table::Row& row : world.OwnTable("encounters").Rows())
            All.Add({&world.Npcs.at(row.Int("npc")), row.Text("comes"), row.Text("escapes"), row.Ints("maps"),
                     row.Int("oneOf"), row.Int("count"), row.Int("life"), row.Int("kills")});
    }
    const Encounter* Of(const NpcKind& kind) const {
        const auto found = std::ranges::find(All, kind.Index, [](const Encounter& one) { return one.Kind->Index; });
        return found == All.end() ? nullptr : &*found;
    }
    List<Encounter> All;
};

struct HuntOnGround {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // it is only some minutes
    int Kills = 0, Next = 0;                                 // of common monsters; with the latter somebody comes
    int Turn = 0, Last = 0;
    std::set<int> Met; // of the usual ones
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

void Field::NoteHunt(const NpcKind& prey, const Player& by, bool isOutwitted) {
    constexpr int First = 15, Least = 24, Most = 32; // kills: four or five minutes, and the first one sooner
    constexpr int OfGround = 4;                      // so many come until the one who belongs there
    HuntOnGround& hunt = by.Self->Of<HuntOnGround>();
    if (hunt.Next == 0) hunt.Next = First;
    hunt.Kills += isOutwitted ? 2 : 1; // a good fight is heard of
    const auto waitsNear = [&](const Npc& npc) { return npc.Kind->Like && npc.At.StepsTo(by.Self->At) <= Heard; };
    if (hunt.Kills < hunt.Next || by.Listens() || std::ranges::any_of(npcs, waitsNear)) return;
    List<const Encounter*> usual;
    const Encounter *coming = nullptr, *own = nullptr;
    for (const Encounter& one : world.Of<Encounters>().All) {
        if (!one.Maps.Contains(map.Index)) continue;
        if (one.OneOf == OfGround)
            own = &one;
        else if (one.OneOf > 1)
            coming = chance.Range(1, one.OneOf) == 1 ? &one : coming;
        else
            usual.Add(&one);
    }
    if (usual.Empty()) return;
    if (const int guest = GuestFor(by, prey)) {
        hunt.Kills = 0;
        hunt.Next = chance.Range(Least, Most);
        return Send(world.Npcs.at(guest), prey, by);
    }
    ++hunt.Turn;
    const int turn = hunt.Turn % OfGround;
    if (own && turn == 0) coming = own;
    if (!coming) { // nobody again before all have been there
        const auto hasBeen = [&](const Encounter* one) { return hunt.Met.contains(one->Kind->Index); };
        if (std::ranges::all_of(usual, hasBeen)) hunt.Met = {hunt.Last};
        if (usual.Count() > 1) usual.RemoveAll(hasBeen);
        coming = usual[hunt.Turn == 1 ? 0 : chance.Range(0, usual.Count() - 1)];
        hunt.Last = coming->Kind->Index;
        hunt.Met.insert(hunt.Last);
    }
    hunt.Kills = 0;
    hunt.Next = chance.Range(Least, Most);
    Send(*coming->Kind, prey, by);
    if (own && turn == OfGround - 1)
        TellOne(by.Link, NoticeLook::Good, fmt::format("이 사냥터의 다음 손님 : {}", own->Kind->Name));
}

void Field::Send(const NpcKind& who, const NpcKind& like, const Player& to) {
    constexpr int StayMs = 600'000, Most = 5;  // tiles from the player: in view, and in nobody's way
    constexpr int FirstGear = 20, Longer = 10; // below that level a few blows fell what is hunted
    const Encounter* encounter = world.Of<Encounters>().Of(who);
    if (!encounter) return;
    NpcKind& kind = met[{who.Index, like.Index}];
    if (!kind.Like) {
        const auto part = [&](int of) { return static_cast<int>(int64_t{of} * encounter->Life / 100); };
        kind = who;
        kind.Like = &world.Npcs.at(like.Index);
        kind.Level = like.Level;
        kind.ToldHp = who.Hp;
        kind.Hp = part(like.Hp) * (like.Level < FirstGear ? Longer : 1);
        kind.Attack = like.Attack;
        kind.Defence = like.Defence;
        kind.MoreDefence = like.MoreDefence;
        kind.Exp = like.Exp * encounter->Kills;
        kind.Coins = like.Coins * encounter->Kills;
        if (const int mark = MarkOf(world, map)) kind.Drops.Add({mark, encounter->OneOf == 1 ? 50 : 100, 1, 1});
    }
    const Spot own = to.Self->At;
    Spot at = own;
    for (int tries = 0; tries < 30 && at.StepsTo(own) < Most - 1; tries++) {
        const int x = chance.Range(-Most, Most), y = chance.Range(-Most, Most);
        const Spot there = WayTo(own, {own.X + x, own.Y + y});
        if (there.StepsTo(own) > at.StepsTo(own)) at = there;
    }
    summons.Add({&kind, encounter->Count, at, StayMs});
}

bool Field::Meet(const Player& player, const NpcKind& who) {
    const Npc* nearest = nullptr;
    for (const Npc& npc : npcs)
        if (npc.Kind->IsMonster && npc.Kind->ComesByItself() && !npc.Kind->IsBoss &&
            (!nearest || npc.Lair.StepsTo(player.Self->At) < nearest->Lair.StepsTo(player.Self->At)))
            nearest = &npc;
    if (!nearest || !world.Of<Encounters>().Of(who)) return false;
    Send(who, *nearest->Kind, player);
    return true;
}

void Field::Announce(const Npc& npc) const {
    SP_Chat_System news;
    news.iSystemType = static_cast<int>(enum_SystemMsgType::MonsterAppear);
    news.uIndex = npc.Kind->Index;
    news.uVar1 = static_cast<uint32_t>(map.Index);
    news.uVar2 = npc.At.Packed();
    for (Player* player : players)
        if (!npc.Kind->Like || npc.At.StepsTo(player->Self->At) <= Heard) player->Link.Send(news);
    if (npc.Kind->Like) Say(npc.Id, world.Of<Encounters>().Of(*npc.Kind)->Comes);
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

// Who comes in company fights in company, and the last one has what they carry.
bool Field::HasFellows(const Npc& npc) const {
    return npc.Kind->Like &&
           std::ranges::any_of(npcs, [&](const Npc& other) { return other.Kind == npc.Kind && other.IsAlive(); });
}
Player* Field::FoeOfFellows(const Npc& npc) const {
    if (!npc.Kind->Like) return nullptr;
    for (const Npc& other : npcs)
        if (other.Kind == npc.Kind && other.IsAlive() && other.Target) return other.Target;
    return nullptr;
}

int Field::HitsOfFellows(const Npc& npc) const {
    int hits = 0;
    for (const Npc& fellow : npcs)
        if (fellow.Kind == npc.Kind) hits += fellow.Hits;
    return hits;
}

// However long he has waited, he fights for two minutes, and then as long as somebody does so with success.
void Field::MindsTime(Npc& npc) {
    constexpr int FightMs = 120'000, GoesOnMs = 20'000;
    if (!npc.Kind->Like || npc.GoneAt <= now) return;
    if (npc.Target && npc.FoughtSince != 0) npc.GoneAt = std::max(npc.FoughtSince + FightMs, now + GoesOnMs);
    if (HitsOfFellows(npc) < HitsUntilGone) return;
    Say(npc.Id, world.Of<Encounters>().Of(*npc.Kind)->Escapes);
    for (Npc& fellow : npcs)
        if (fellow.Kind == npc.Kind) fellow.GoneAt = now;
}

} // namespace Server
