#include "handlers/items/Shared.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/player/PlayData.h"
#include "handlers/NetworkProcess.h"
#include "handlers/items/ItemPackets.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/settings/BadgeManager_New.h"

const TextData_ItemInfo& Items() {
    return TextDataHolder::GetTextData_ItemInfo();
}

Ref<BadgeManager_New> Badges() {
    return UIManager::instance ? UIManager::instance->BadgeManager() : nullptr;
}

void TellInChat(const std::string& text) {
    Game().networkProcess->OnChat(ToInt(enum_ChatType::System), 0, text,
                                  UIManager::instance->GetBaseSystemChatName(enum_SystemChatType::System), 0, false);
}

// Without anything to wear in the bag the badge stays as it is.
void ItemPackets::ShowInventoryBadge() {
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const _TextData_ItemInfo_New* row = Items().Find(item->index);
        if (!row || !row->IsEquipment()) continue;
        if (const auto badges = Badges())
            badges->OnOffMeNuIcon(enum_MenuIcon_New::Inventory,
                                  HasSomethingToWear() || !badges->List_InvenBadgeUnique.Empty());
        return;
    }
}
