// Refreshes the older windows that show items.
#include "ui/older/PlayUIManager.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"

// Keeps the items in the older windows up to date: static initialisers subscribe to two kinds of
// news, and each piece of news makes AllItemUpdate run the callbacks registered through
// FollowsItems. Separately, it works out where the item list starts, so that a wanted item is in
// view.
static bool Follows(Refresh what) {
    return News::Hears(what, [] {
        if (const Ref<PlayUIManager>& older = Game().PlayUIManager_) older->AllItemUpdate();
    });
}
static const bool olderItemsRefresh[] = {Follows(Refresh::Items), Follows(Refresh::Places)};

void PlayUIManager::SetStartNormalizedPosition(int IIDX) {
    constexpr float AtTheTop = 0.9f; // items up to here are seen without scrolling
    InvenStartNormalizedPosition = 1;
    int place = 0;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        if (item->index != IIDX) {
            ++place;
            continue;
        }
        // The third item of 40 gives 1 - 2/40 = 0.95 and the start stays at 1; the eleventh gives
        // 0.75, which is kept.
        const float position = 1 - static_cast<float>(place) / static_cast<float>(std::max(Game().inventoryCnt, 1));
        if (position <= AtTheTop) InvenStartNormalizedPosition = position;
        return;
    }
}

static std::vector<PlayUIManager::ShowItems>& WindowsWithItems() {
    // Built on first use, so registrations from other files' static initialisers work in any
    // order.
    static std::vector<PlayUIManager::ShowItems> windows;
    return windows;
}
bool PlayUIManager::FollowsItems(ShowItems show) {
    WindowsWithItems().push_back(show);
    return true;
}
void PlayUIManager::AllItemUpdate() {
    for (const ShowItems show : WindowsWithItems()) show(*this);
}
