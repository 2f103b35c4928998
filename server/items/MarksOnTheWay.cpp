// Bosses leave marks, of which players can make a weapon. So that they needn't wait for that long, they get gifts on
// the way: for certain numbers of marks a piece of armour, with the first one also a letter about the boss.
// world/lordtales.txt has the marks and the letters.
#include "protocol/WeaponMarks.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
struct MarkedGear {
    explicit MarkedGear(const World& world) {
        // Marks of levels without armour in the stores count, too.
        for (const Table::Row& tale : world.OwnTable("lordtales").Rows()) Armour[tale.Int("mark")] = {};
        std::map<int, int> marksByLevel; // the mark for the weapon of each level
        for (const Table::Row& recipe : world.ClientTable("ItemMakeInfo").Rows()) {
            const ItemKind& made = world.Items.at(recipe.Int("item"));
            const int material = recipe.Ints("materials1").First();
            if (made.IsWeapon() && Armour.contains(material)) marksByLevel[made.Level] = material;
        }
        for (const auto& [index, item] : world.Items) {
            const auto mark = marksByLevel.find(item.Level);
            if (mark == marksByLevel.end() || !item.IsWorn || item.IsWeapon()) continue;
            const bool isSoldForCoins = world.ClientTable("NPCShopInfo").Find({{"item", index}, {"currency", 0}});
            if (isSoldForCoins) Armour[mark->second].Add(&item);
        }
    }
    std::map<int, List<const ItemKind*>> Armour; // the armour in the stores for the level of each mark's weapon
};
struct StepsOfMarks {
    std::map<int, int> Taken; // the number of gifts that the player has got for each mark
};

// The first piece of armour for whose place the player owns nothing as good; null when he has everything.
const ItemKind* Lacking(const Player& player, const World& world, const List<const ItemKind*>& armour) {
    for (const ItemKind* piece : armour) {
        const auto isAsGood = [&](const OwnedItem& own) {
            const ItemKind& kind = world.Items.at(own.Index);
            return kind.IsWorn && kind.Place == piece->Place && kind.Level >= piece->Level;
        };
        if (piece->IsFor(player.Self->Job) && std::ranges::none_of(player.Self->Items, isAsGood)) return piece;
    }
    return nullptr;
}
void TellOfLord(GameServer& server, Player& player, int mark) {
    const Table::Row* tale = server.world.OwnTable("lordtales").Find({{"mark", mark}});
    if (tale) WriteNote(player, tale->Text("from"), "우두머리 이야기", tale->Text("text"));
}
void RewardMarks(GameServer& server, Session& session) {
    constexpr int OfOneFall = 2; // the marks that he gets instead when he has all the armour
    Player& player = *session.Playing;
    const auto& armour = server.world.Of<MarkedGear>().Armour;
    std::map<int, int> held;
    for (const OwnedItem& item : player.Self->Items)
        if (armour.contains(item.Index)) held[item.Index] += item.Count;
    for (const auto& [mark, count] : held) {
        int& taken = player.Self->Of<StepsOfMarks>().Taken[mark];
        if (taken >= static_cast<int>(std::size(MarksOnTheWay)) || count < MarksOnTheWay[taken]) continue;
        const int step = MarksOnTheWay[taken];
        ++taken;
        const ItemKind* piece = Lacking(player, server.world, armour.at(mark));
        const ItemKind& gift = piece ? *piece : server.world.Items.at(mark);
        HandItem(player, gift, piece ? 1 : OfOneFall);
        TellOne(session, NoticeLook::Celebration, fmt::format("증표를 {}개 모아 대장간에서 선물을 받았습니다.", step));
        if (step == MarksOnTheWay[0]) TellOfLord(server, player, mark);
    }
}
const EachSecond marksOnTheWay(RewardMarks);
} // namespace

} // namespace Server
