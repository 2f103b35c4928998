// Taking items apart. Equipment gives materials, skill books give experience for training skills.
#include "protocol/Items.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
// What players get for items, mostly by the items' rank.
struct Scraps {
    struct Yield {
        int Item = 0, Count = 0, Chance = 0; // Chance: in millionths
    };
    explicit Scraps(const World& world) {
        constexpr int Equipment = 0, SkillBooks = 1;
        for (const Table::Row& row : world.ClientTable("ItemDisassemble").Rows()) {
            const int type = row.Int("type");
            if (type == SkillBooks) {
                Lessons[row.Int("rank")] = row.Int("count");
                continue;
            }
            List<Yield>& yields =
                type == Equipment ? Yields[row.Int("rank")] : Others[world.KnownItem(row.Int("item"))];
            for (int column = row.Place("gives"); row.Has(column + 2); column += 3)
                yields.Add({world.KnownItem(row.Int(column)), row.Int(column + 1), row.Int(column + 2)});
        }
    }
    std::map<int, List<Yield>> Yields; // for equipment, by its rank
    std::map<int, List<Yield>> Others; // for other items, by their index
    std::map<int, int> Lessons;        // the experience from skill books, by their rank
};
// What the player gets for the items of one request.
struct Scrapped {
    std::map<int, int> Gains; // by item
    int Training = 0;
    List<uint64_t> Worn; // the equipment that was taken apart

    void Gain(const List<Scraps::Yield>& yields, Chance& chance) {
        for (const Scraps::Yield& yield : yields)
            if (chance.Range(1, 1'000'000) <= yield.Chance) Gains[yield.Item] += yield.Count;
    }
};
// Takes an item apart, or `count` pieces of a stack. Materials can be taken apart into lesser ones.
void Scrap(GameServer& server, Session& session, const OwnedItem& item, int count, Scrapped& all) {
    const Scraps& scraps = server.world.Of<Scraps>();
    const ItemKind& kind = server.world.Items.at(item.Index);
    const uint64_t unique = item.Unique;
    const auto others = scraps.Others.find(kind.Index);
    const auto lesson = scraps.Lessons.find(kind.Rank);
    const auto yields = scraps.Yields.find(kind.Rank);
    if (others != scraps.Others.end()) {
        for (int piece = 0; piece < count; ++piece) all.Gain(others->second, server.chance);
        if (count > 0) HandIn(*session.Playing, unique, count);
    } else if (kind.Teaches() != 0 && lesson != scraps.Lessons.end()) {
        all.Training += lesson->second * count;
        if (count > 0) HandIn(*session.Playing, unique, count);
    } else if (kind.IsWorn && yields != scraps.Yields.end()) {
        all.Gain(yields->second, server.chance);
        all.Worn.Add(unique);
        session.Playing->Self->Remove(unique);
    }
}
void ScrapItems(GameServer& server, Session& session, const CP_Item_Scrap_Bundle& request) {
    Hero& hero = *session.Playing->Self;
    Scrapped all;
    for (size_t i = 0; i < request.u64ItemUnique.size(); ++i) {
        const uint64_t unique = request.u64ItemUnique[i];
        const OwnedItem* item = unique != 0 ? hero.Find(unique) : nullptr;
        if (!item || item->IsBound || !hero.IsSpare(*item)) continue;
        Scrap(server, session, *item, std::clamp(request.i32ItemCount[i], 0, item->Count), all);
    }
    SP_Item_Scrap_Bundle answer;
    answer.iType = request.type;
    answer.iSkillBookExp = all.Training;
    if (all.Worn.Empty() && all.Gains.empty() && all.Training == 0) answer.iResult = ENUM_ALL_ERROR_FAILED;
    for (int i = 0; i < all.Worn.Count(); ++i) answer.u64_Removed_Unique[i] = all.Worn[i];
    if (all.Training != 0) GiveTraining(*session.Playing, all.Training);
    int place = 0;
    for (const auto& [item, count] : all.Gains) {
        HandItem(*session.Playing, server.world.Items.at(item), count);
        if (!answer.ScrapResult_ItemID.Has(place)) continue;
        answer.ScrapResult_ItemID[place] = item;
        answer.ScrapResult_ItemCount[place] = count;
        ++place;
    }
    session.Send(answer);
}

const Answers<ScrapItems> scrapping(Stage::Loading);
} // namespace

} // namespace Server
