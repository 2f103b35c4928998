// Bosses take another shape when half of their life is gone. As long as they fight in it, stones that belong to them
// wake up and bar the ways. Chests open. world/shapes.txt tells who becomes what, and while whom; world/changes.txt
// what stands there only for who has done a quest, or goes with a faction.
#include "game/rules/SiegeRules.h"
#include "protocol/World.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Quests.h"
#include "protocol/enums/World.h"
#include "server/field/Field.h"
#include "server/field/Looks.h"

namespace Server {

namespace {
struct Shapes {
    explicit Shapes(const World& world) {
        for (const Table::Row& row : world.OwnTable("shapes").Rows()) {
            Shape& shape = Of[row.Int("npc")];
            shape.Kind = &world.Npcs.at(row.Int("shape"));
            shape.Boss = row.Int("while");
            shape.Quest = row.Int("quest");
            if (shape.Boss != 0)
                shape.When = Shape::WhileBossFights;
            else if (world.Npcs.at(row.Int("npc")).IsMonster)
                shape.When = Shape::OnceHurt;
            else
                shape.When = shape.Quest != 0 ? Shape::OnceQuestBegan : Shape::OnceEmptied;
        }
    }
    struct Shape {
        // A boss, a stone of his, a chest, and a thing of the story; the last two only for whoever has done it.
        enum { OnceHurt, WhileBossFights, OnceEmptied, OnceQuestBegan } When = OnceHurt;
        const NpcKind* Kind = nullptr;
        int Boss = 0;  // of a stone: who fights in his other shape
        int Quest = 0; // of the story: its first goal has to be reached
    };
    const Shape* Find(const NpcKind& usual) const { // null for who has no other one
        const auto found = Of.find(usual.Index);
        return found == Of.end() ? nullptr : &found->second;
    }
    std::map<int, Shape> Of;
};
struct Changes {
    explicit Changes(const World& world) {
        for (const Table::Row& row : world.OwnTable("changes").Rows())
            Of[world.Npcs.at(row.Int("npc")).Index] = {
                row.Int("quest") != 0 ? &world.Quests.at(row.Int("quest")) : nullptr, row.Int("side")};
    }
    struct Change {
        const QuestKind* Quest = nullptr; // that has to be done
        int Side = 0;                     // the faction for whose members it is; 0 for everybody
        bool IsThereFor(Hero& hero) const {
            if (Side != 0 && hero.Of<Looks>().Faction != Side) return false;
            if (!Quest) return true;
            if (Quest->Type != QuestType_New::Main) return hero.DoneQuests.contains(Quest->Index);
            return hero.Story.Index == 0 || hero.Story.Index > Quest->Index;
        }
    };
    std::map<int, Change> Of; // by what stands there
};
constexpr int StoneSize = 1; // tiles to each side of one that is awake, as clients have it

// Of a boss who is stronger in some place than he usually is: by as much in this shape, too, and with the same life.
NpcKind AsStrongAs(const NpcKind& boss, const NpcKind& usual, const NpcKind& shape) {
    NpcKind kind = shape;
    kind.TakeStrengthOf(boss);
    kind.Attack = static_cast<int>(int64_t{shape.Attack} * boss.Attack / std::max(1, usual.Attack));
    return kind;
}
} // namespace

void Field::ChangeShape(Npc& npc, const NpcKind& to) {
    const bool isStronger = npc.Kind->ToldHp != 0, comesBack = &to == npc.Born;
    npc.Born = npc.Kind;
    npc.Kind = &to;
    if (isStronger && !comesBack) {
        NpcKind& grown = trained[to.Index];
        grown = AsStrongAs(*npc.Born, world.Npcs.at(npc.Born->Index), to);
        npc.Kind = &grown;
    }
    SP_NPC_CHANGE news;
    news.dwFieldUnique = npc.Id;
    news._NpcIndex = to.Index;
    TellAbout(npc.Id, news);
}

static bool HasBegunWith(const HeldQuest& story, int quest) {
    return story.Index == 0 || story.Index > quest || (story.Index == quest && story.Counts[0] > 0);
}
// Chests stand open for whoever has emptied them, and what somebody has done for the story stays as he has left it.
const NpcKind& Field::LookTo(const Player& player, const NpcKind& kind) const {
    const Shapes::Shape* shape = world.Of<Shapes>().Find(kind);
    if (!shape) return kind;
    const bool isEmptied = shape->When == Shapes::Shape::OnceEmptied && player.Self->Dungeon.HasTreasure;
    const bool isDone = shape->When == Shapes::Shape::OnceQuestBegan && HasBegunWith(player.Self->Story, shape->Quest);
    return isEmptied || isDone ? *shape->Kind : kind;
}
// Chests stand in the daily dungeons, though others have the same maps. What somebody has changed is there for him.
bool Field::IsThereFor(const Player& player, const NpcKind& kind) const {
    const auto& changes = world.Of<Changes>().Of;
    if (const auto change = changes.find(kind.Index); change != changes.end())
        return change->second.IsThereFor(*player.Self);
    const DungeonKind* place = player.Self->Dungeon.Place;
    const Shapes::Shape* shape = world.Of<Shapes>().Find(kind);
    const bool isChest = shape && shape->When == Shapes::Shape::OnceEmptied;
    return !isChest || (place && place->Type == Enum_DungeonType::Daily);
}
void Field::ShowDeeds(Player& player) {
    for (const Npc& npc : npcs)
        if (player.Seen.contains(npc.Id) && &LookTo(player, *npc.Kind) != npc.Kind) ShowAnew(player, npc.Id);
}
void Field::ShowAnew(Player& player, uint32_t id) {
    for (const Npc& npc : npcs) {
        if (npc.Id != id || !player.Seen.contains(id)) continue;
        SP_NPC_CHANGE news;
        news.dwFieldUnique = id;
        news._NpcIndex = LookTo(player, *npc.Kind).Index;
        player.Link.Send(news);
    }
}

void Field::ShowWounds(Npc& npc) {
    const bool isHurt = npc.Hp * 2 <= npc.Kind->Hp;
    if (npc.Born || !isHurt) return;
    const Shapes::Shape* shape = world.Of<Shapes>().Find(*npc.Kind);
    if (shape && shape->When == Shapes::Shape::OnceHurt) ChangeShape(npc, *shape->Kind);
}

void Field::Guard(Npc& stone) {
    const Shapes::Shape* awake = world.Of<Shapes>().Find(stone.TrueKind());
    if (!awake || awake->When != Shapes::Shape::WhileBossFights) return;
    const bool wakes = std::ranges::any_of(
        npcs, [&](const Npc& boss) { return boss.Born && boss.Is(awake->Boss) && boss.IsAlive() && boss.Target; });
    if (wakes == (stone.Born != nullptr)) return;
    if (!wakes) { // what it barred is free again as it goes
        TakeAway(stone, Departure::Fades);
        return Bring(stone, stone.Lair);
    }
    const auto isNear = [&](Spot at) { return at.StepsTo(stone.At) <= StoneSize; };
    const auto isInTheWay = [&](const Npc& npc) { return &npc != &stone && npc.IsAlive() && isNear(npc.At); };
    if (std::ranges::any_of(npcs, isInTheWay) ||
        std::ranges::any_of(players, [&](const Player* player) { return isNear(player->Self->At); }))
        return; // it crushes nobody
    ChangeShape(stone, *awake->Kind);
    for (int x = -StoneSize; x <= StoneSize; x++)
        for (int y = -StoneSize; y <= StoneSize; y++) {
            SP_TempBlock news;
            news._poition = Spot{stone.At.X + x, stone.At.Y + y}.Packed();
            if (x != 0 || y != 0) TellAbout(stone.Id, news);
        }
}

bool Field::IsBarred(Spot at) const {
    return std::ranges::any_of(npcs, [&](const Npc& npc) {
        const bool bars =
            npc.Kind->IsMonster ? SiegeRules::IsGate(npc.Kind->Index) && npc.IsAlive() : npc.Born != nullptr;
        return bars && npc.At.StepsTo(at) <= StoneSize;
    });
}

} // namespace Server
