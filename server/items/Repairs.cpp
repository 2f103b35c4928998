// Repairs equipment that was damaged by enhancing it: with stones, which can fail, or with a second item of the same
// kind.
#include "protocol/Items.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
// The row of the table Restoration by which this material repairs the item; null when it can't. A row without an item
// means an item of the same kind.
const Table::Row* WayToRepair(const World& world, const OwnedItem& item, const OwnedItem& material) {
    const int rank = world.Items.at(item.Index).Rank;
    for (const Table::Row& way : world.ClientTable("Restoration").Rows()) {
        const int wanted = way.Int("item") == 0 ? item.Index : way.Int("item");
        const int needed = way.Int("count");
        if (way.Int("rank") == rank && wanted == material.Index && material.Count >= needed) return &way;
    }
    return nullptr;
}
void Repair(GameServer& server, Session& session, const CP_WOUND_ITEM_REPAIR& request) {
    Hero& hero = *session.Playing->Self;
    OwnedItem* item = hero.Find(request.i64RestoreUnique);
    const OwnedItem* material = hero.Find(request.i64MaterialUnique);
    SP_WOUND_ITEM_REPAIR answer;
    answer.i64RestoreUnique = request.i64RestoreUnique;
    answer.i32Result = ENUM_ALL_ERROR_FAILED;
    const bool isFair =
        item && material && item != material && item->IsDamaged && !material->IsDamaged && hero.IsSpare(*material);
    if (const Table::Row* way = isFair ? WayToRepair(server.world, *item, *material) : nullptr) {
        item->IsDamaged = !session.Playing->Succeeds(way->Int("chance of 1000000"), Chance::Millionths);
        answer.i32Result = item->IsDamaged ? ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL : SUCCESS;
        HandIn(*session.Playing, material->Unique, way->Int("count"));
    }
    session.Send(answer);
}
const Answers<Repair> repairs(Stage::Playing);
} // namespace

} // namespace Server
