// Taking items apart. Equipment gives materials, skill books give experience for training skills.
#include "protocol/ItemRights.h"
#include "protocol/Items.h"
#include "protocol/ScrapYield.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/items/Bag.h"

namespace Server {

namespace {
using ScrapType = enum_Item_EquipType;

struct Scraps {
    explicit Scraps(const World& world) {
        for (const Table::Row& row : world.ClientTable("ItemDisassemble").Rows()) {
            const ScrapType type{row.Int("type")};
            // Only rows of the type ETC name an item of their own. For the others the key is made
            // with 0 in its place.
            const int item = type == ScrapType::ETC ? world.KnownItem(row.Int("item")) : 0;
            List<ScrapYield>& yields = Yields[{type, ScrapKey(type, row.Int("rank"), item)}];
            // Yields lie in threes: item, count, chance. If "gives" is column 4, they are read
            // from 4 to 6, then from 7 to 9, until a row has no complete three left.
            for (int column = row.Place("gives"); row.Has(column + 2); column += 3) {
                const int given =
                    type == ScrapType::Consumable ? ScrapYield::Training : world.KnownItem(row.Int(column));
                yields.Add({given, row.Int(column + 1), row.Int(column + 2)});
            }
        }
    }
    std::map<std::pair<ScrapType, int>, List<ScrapYield>> Yields; // the second number: ScrapKey
};
// What the player gets for the items of one request.
struct Scrapped {
    std::map<int, int> Gains; // by item
    int Training = 0;
    List<uint64_t> Worn; // the equipment that was taken apart

    // Training is added without a roll. Other yields roll from 1, so a chance of 0 never succeeds
    // and one of Surely always does. Equal items from several rolls add up in one entry.
    void Gain(const List<ScrapYield>& yields, Chance& chance) {
        for (const ScrapYield& yield : yields)
            if (yield.Item == ScrapYield::Training)
                Training += yield.Count;
            else if (chance.Range(1, ScrapYield::Surely) <= yield.Chance)
                Gains[yield.Item] += yield.Count;
    }
};
// Takes an item apart, or `count` pieces of a stack. Materials can be taken apart into lesser ones.
void Scrap(GameServer& server, Session& session, const OwnedItem& item, int count, Scrapped& all) {
    const Scraps& scraps = server.world.Of<Scraps>();
    const ItemKind& kind = server.world.Items.at(item.Index);
    // Copied because `item` refers to the hero's own entry, which may be gone once the item is
    // removed.
    const uint64_t unique = item.Unique;
    const ScrapType type = kind.IsWorn           ? ScrapType::Equip
                           : kind.Teaches() != 0 ? ScrapType::Consumable
                                                 : ScrapType::ETC;
    const auto found = scraps.Yields.find({type, ScrapKey(type, kind.Rank, kind.Index)});
    // Without a row in the table the item stays in the bag and nothing is gained.
    if (found == scraps.Yields.end()) return;
    const List<ScrapYield>& yields = found->second;
    if (type == ScrapType::Equip) {
        all.Gain(yields, server.chance);
        all.Worn.Add(unique);
        session.Playing->Self->Remove(unique);
        return;
    }
    // Each piece rolls for itself: 3 pieces of a stack of 5 make three rolls, and then 3 are
    // handed in.
    for (int piece = 0; piece < count; ++piece) all.Gain(yields, server.chance);
    if (count > 0) HandIn(*session.Playing, unique, count);
}
void ScrapItems(GameServer& server, Session& session, const CP_Item_Scrap_Bundle& request) {
    Hero& hero = *session.Playing->Self;
    Scrapped all;
    for (size_t i = 0; i < request.u64ItemUnique.size(); ++i) {
        const uint64_t unique = request.u64ItemUnique[i];
        // Every entry is looked up anew, so equipment that the request lists twice is no longer
        // found the second time.
        const OwnedItem* item = unique != 0 ? hero.Find(unique) : nullptr;
        if (!item || !hero.IsSpare(*item)) continue;
        if (!MayTakeApart(item->AsDealt(server.world.Items.at(item->Index)))) continue;
        // Keeps the count within the stack: for 5 pieces, a wish for 9 becomes 5 and one for -1
        // becomes 0.
        Scrap(server, session, *item, std::clamp(request.i32ItemCount[i], 0, item->Count), all);
    }
    SP_Item_Scrap_Bundle answer;
    answer.iType = request.type;
    answer.iSkillBookExp = all.Training;
    // Equipment that was taken apart counts as success even when all its rolls failed, since it is
    // gone from the bag.
    if (all.Worn.Empty() && all.Gains.empty() && all.Training == 0) answer.iResult = ENUM_ALL_ERROR_FAILED;
    for (int i = 0; i < all.Worn.Count(); ++i) answer.u64_Removed_Unique[i] = all.Worn[i];
    if (all.Training != 0) GiveTraining(*session.Playing, all.Training);
    int place = 0;
    // Gains are handed out only after all items were taken, so the places that became free can be
    // used for them.
    for (const auto& [item, count] : all.Gains) {
        HandItem(*session.Playing, server.world.Items.at(item), count);
        // The player still gets what no longer fits into the answer; it just isn't listed there.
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
