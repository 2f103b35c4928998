// Repairing what was damaged while it was enhanced: with stones, which may not do, or with a twin.
#include "protocol/Items.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
void Repair(GameServer& server, Session& session, const CP_WOUND_ITEM_REPAIR& request) {
    constexpr int Everything = 1'000'000;
    Hero& hero = *session.Playing->Self;
    OwnedItem* item = hero.Find(request.i64RestoreUnique);
    const OwnedItem* material = hero.Find(request.i64MaterialUnique);
    SP_WOUND_ITEM_REPAIR answer;
    answer.i64RestoreUnique = request.i64RestoreUnique;
    answer.i32Result = ENUM_ALL_ERROR_FAILED;
    const bool isFair = item && material && item != material && item->IsDamaged && !material->IsDamaged &&
                        !material->IsLocked && !hero.IsInAnySet(material->Unique);
    if (isFair)
        for (const Table::Row& row : server.world.ClientTable("Restoration").Rows()) {
            const int kind = row.Int("item") == 0 ? item->Index : row.Int("item"), count = row.Int("count");
            if (row.Int("rank") != server.world.Items.at(item->Index).Rank || kind != material->Index ||
                material->Count < count)
                continue;
            item->IsDamaged = server.chance.Range(1, Everything) > row.Int("chance of 1000000");
            answer.i32Result = item->IsDamaged ? ENUM_ALL_ERROR_WOUND_ITEM_REPAIR_FAIL : SUCCESS;
            HandIn(*session.Playing, material->Unique, count);
            break;
        }
    session.Send(answer);
}
const Answers<Repair> repairs(Stage::Playing);
} // namespace

} // namespace Server
