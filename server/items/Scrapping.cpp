// Things in the bag are taken apart: for materials, or for the training that is in skill books.
#include "protocol/Items.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
// What taking things apart gives, mostly by their rank.
struct Scraps {
    struct Yield {
        int Item = 0, Count = 0, Chance = 0; // in parts of 1,000,000
    };
    explicit Scraps(const World& world) {
        constexpr int equipment = 0, skillBooks = 1;
        for (const Table::Row& row : world.ClientTable("ItemDisassemble").Rows()) {
            const int type = row.Int("type");
            if (type == skillBooks) {
                Lessons[row.Int("rank")] = row.Int("count");
                continue;
            }
            List<Yield>& yields =
                type == equipment ? Yields[row.Int("rank")] : Others[world.KnownItem(row.Int("item"))];
            for (int column = row.Place("gives"); row.Has(column + 2); column += 3)
                yields.Add({world.KnownItem(row.Int(column)), row.Int(column + 1), row.Int(column + 2)});
        }
    }
    std::map<int, List<Yield>> Yields; // of what is worn
    std::map<int, List<Yield>> Others; // of other things, by the item
    std::map<int, int> Lessons;        // the training in skill books
};
// What comes of things that are taken apart.
struct Scrapped {
    std::map<int, int> Gains; // by item
    int Training = 0;
    List<uint64_t> Worn; // things that are gone

    void Gain(const List<Scraps::Yield>& yields, Chance& chance) {
        for (const Scraps::Yield& yield : yields)
            if (chance.Range(1, 1'000'000) <= yield.Chance) Gains[yield.Item] += yield.Count;
    }
};
// Equipment gives materials, better materials give lesser ones, and skill books give training. A stack can go in part.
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
