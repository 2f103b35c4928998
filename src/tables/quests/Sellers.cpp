/*
 * Turns item and NPC numbers into the names that texts show for sellers and monsters. The lookups
 * build on each other: GiverText gives the bare name, SellersWith finds the NPC numbers behind an
 * item, and SellerOf and SellersOf turn these into text. WhereFrom goes through the source bits of
 * an item and asks GiverOf for a name where one is known. Unknown numbers lead to empty texts,
 * which callers must expect.
 */
#include "tables/quests/Sellers.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "tables/TextDataHolder.h"
#include "tables/items/ItemSource.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/world/TextData_WarpInfo.h"

std::string GiverText(int npc) {
    const auto* giver = TextDataHolder::GetTextData_NPCInfo().Find(npc);
    return giver ? giver->GetNPCName() : "";
}
// A way to a person has his name.
static const _TextData_WarpInfo* WayTo(int npc) {
    // Warps are matched by name, as the code compares no NPC number here; the first match wins.
    for (const auto& [index, way] : TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo)
        if (way->GetName() == GiverText(npc)) return way;
    return nullptr;
}
std::string GiverWithPlace(int npc) {
    const _TextData_WarpInfo* way = WayTo(npc);
    // No warp, no map manager or no map gives null here, and then the text is the name alone.
    const auto map = way && Game().mapManage ? Game().mapManage->GetMapInfo(way->iWarp_MapID) : nullptr;
    return map ? fmt::format("{} ({})", GiverText(npc), map->GetWorldMapName()) : GiverText(npc);
}

// All sellers of the first goods with this item.
static List<int> SellersWith(int item) {
    List<int> sellers;
    for (const auto& [index, ware] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        if (ware->iNPCShop_ItemIndex != item) continue;
        // Sellers without a row in the NPC table are left out. If goods 1 has only such sellers
        // and goods 2 has sellers 5 and 8, the result is 5 and 8, and goods 3 is not looked at.
        for (const int seller : ware->Sellers())
            if (TextDataHolder::GetTextData_NPCInfo().Find(seller)) sellers.Add(seller);
        if (!sellers.Empty()) break;
    }
    return sellers;
}
std::string SellerOf(int item) {
    const auto sellers = SellersWith(item);
    return sellers.Empty() ? "" : GiverText(sellers.First());
}
std::string SellersOf(int item) {
    List<std::string> names;
    for (const int seller : SellersWith(item)) names.Add(GiverText(seller));
    return Join(names, BetweenFacts);
}
std::string LeftBy(int item) {
    const auto* known = TextDataHolder::GetTextData_ItemAcquireInfo().m_dicTextData_ItemAcquireInfo.Get(item);
    std::string monster;
    if (known)
        for (const auto& source : known->list_Item_Acquire) {
            if (!source.IsHunted) continue;
            // A second hunted source makes the answer ambiguous, so no name is given rather than
            // the first one.
            if (!monster.empty()) return {};
            monster = source.Name();
        }
    return monster;
}
static std::string GiverOf(int item, int source) { // knows only the sources Hunted and Sold
    if (source == ItemSource::Hunted) return LeftBy(item);
    return source == ItemSource::Sold ? SellerOf(item) : "";
}
std::string WhereFrom(int item) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    if (!row) return {};
    List<std::string> sources;
    for (const auto& [source, key] : ItemSource::All) {
        // The sources are bits of one number, so an item can pass this test several times and get
        // several entries.
        if ((row->iItem_GetType & source) == 0) continue;
        const std::string who = GiverOf(item, source);
        // The spaces in names become non-breaking ones, so that each stays in one line. A shop stays beside its name.
        const std::string gap = source == ItemSource::Sold ? "\u00A0" : " ";
        // Without a name the source stands alone, with no empty brackets behind it.
        sources.Add(ReplaceAll(GameMain::GetAutoTranslate(key), " ", "\u00A0") +
                    (who.empty() ? "" : gap + "(" + ReplaceAll(who, " ", "\u00A0") + ")"));
    }
    return ListText(sources);
}
