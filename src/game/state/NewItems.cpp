#include "game/state/NewItems.h"

#include "game/News.h"
#include "game/state/OwnState.h"
#include "protocol/enums/Interface.h"

namespace {
struct UnseenItems {
    std::set<uint64_t> All;
};
void TellInventory() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Inven);
}
} // namespace

static const int itemsComeAndGo[] = {
    ItemRules::ItemComes.Add([](uint64_t unique) {
        OwnState<UnseenItems>().All.insert(unique);
        TellInventory();
    }),
    ItemRules::ItemGone.Add([](uint64_t unique) {
        if (OwnState<UnseenItems>().All.erase(unique) > 0) TellInventory();
    }),
};

const std::set<uint64_t>& NewItems::All() {
    return OwnState<UnseenItems>().All;
}
void NewItems::Seen(const std::set<uint64_t>& items) {
    for (uint64_t unique : std::set<uint64_t>(items)) OwnState<UnseenItems>().All.erase(unique);
    TellInventory();
}
