/*
 * Keeps the ids of unseen items in a set that lives as long as the game: two handlers, registered
 * while static objects are set up, add and erase ids.
 */
#include "game/state/NewItems.h"

#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/state/OwnState.h"
#include "protocol/enums/Interface.h"

namespace {
struct UnseenItems {
    std::set<uint64_t> All;
};
void Update_UICon_Inven() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Inven);
}
} // namespace

static const int itemsComeAndGo[] = {
    ItemRules::ItemComes.Add([](uint64_t unique) {
        OwnState<UnseenItems>().All.insert(unique);
        Update_UICon_Inven();
    }),
    ItemRules::ItemGone.Add([](uint64_t unique) {
        // An item already looked at isn't in the set, so losing it leaves the badge alone.
        if (OwnState<UnseenItems>().All.erase(unique) > 0) Update_UICon_Inven();
    }),
};

const std::set<uint64_t>& NewItems::All() {
    return OwnState<UnseenItems>().All;
}
void NewItems::ClearList_InvenBadgeUnique(const std::set<uint64_t>& items) {
    std::erase_if(OwnState<UnseenItems>().All, [&](uint64_t unique) {
        // The item can be gone when the server has sent the whole inventory anew.
        const auto held = Game().inventoryItems_New.Get(unique);
        // Ids that are no longer held go too, even if the caller didn't name them.
        return items.contains(unique) || !held || held->qtx <= 0;
    });
    Update_UICon_Inven();
}
