// Applies the server's changes of single items to the inventory and the storage. Existing records are changed, not
// replaced, so that windows which show them see the new values.
#include "handlers/items/ItemPackets.h"

#include "engine/Log.h"
#include "game/Gains.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/items/OpenedBox.h"
#include "handlers/items/Shared.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/chat/TellInChat.h"
#include "ui/framework/UIManager.h"
#include "ui/skills/UICon_Mugong_New.h"

namespace {
std::string EarnMessage(const _TextData_ItemInfo_New& row, const ItemLiveData_New& item, int before) {
    const std::string name = GameNames::RankedItem(item.index, item.reinforcement, item.boundType);
    if (row.IsEquipment() || row.iItem_OverlapMaxCnt < 2)
        return GameMain::GetTranslationFile("UI.EARN.ITEM.MSG", "<ITEM>", name);
    return GameMain::GetTranslationFile("UI.EARN.ITEM.QUANTITY.MSG", {"<ITEM>", "<ITEM_QUANTITY>"},
                                        {name, PiecesInText(item.qtx - before)});
}

int GainOf(int news, int before, int now) {
    if (news == ItemNews::Gained) return now;
    return news == ItemNews::Counted ? now - before : 0;
}

void AddItem(const std::shared_ptr<ItemLiveData_New>& item) {
    GameMain& game = Game();
    if (game.inventoryItems_New.Contains(item->unique)) return Log::Error("Same key :{}", item->unique);
    if (game.warehouseItems_New.Contains(item->unique))
        ReportDoubledItem(item->index, item->unique, PROTOCOL::SM_ITEM, "Warehouse");
    game.inventoryItems_New.Add(item->unique, item);
    ItemRules::ItemComes.Fire(item->unique);
}

void UpdateHeld(const ItemLiveData_New& item, int before) {
    if (const auto held = Game().inventoryItems_New.Get(item.unique)) {
        held->Copy(item);
        if (held->qtx < 1) Log::Error("아이템 삭제 되야하는 단계에 UpdateType 날라옴");
    }
    if (item.qtx > before) ItemRules::ItemComes.Fire(item.unique);
}

void ShowItemChange(const _TextData_ItemInfo_New& row) {
    UIManager& manager = *UIManager::instance;
    Game().UpdateItem();
    if (manager.IsCoinType(row.iItem_Index)) News::Tell(Refresh::Coins);
    if (row.iItem_DetailType == ToInt(ItemDetailType::SkillUpgrade)) News::Tell(Refresh::Skills);
}
} // namespace

void ItemPackets::ReceiveItem(const SP_Item& packet) {
    ItemProcess_New(packet.iType, packet.item);
}

// Tells the player of a new item in the chat, and as a message if it came out of a box; then whoever else wants to
// know.
static void TellGain(const _TextData_ItemInfo_New& row, const ItemLiveData_New& item, int before, int gained,
                     bool isOutOfBox) {
    const std::string message = EarnMessage(row, item, before);
    TellInChat(enum_ChatType::System, message);
    if (isOutOfBox) GameScreen::Toast(message, true);
    Gains::Things.Fire(item.index, gained);
}

void ItemPackets::ItemProcess_New(int type, const ItemInfo_New& itemInfo) {
    const _TextData_ItemInfo_New* row = Items().Find(itemInfo.iIndex);
    if (!row) return;
    GameMain& game = Game();
    const auto item = std::make_shared<ItemLiveData_New>(itemInfo);
    const auto held = game.inventoryItems_New.Get(item->unique);
    const int before = held ? held->qtx : 0;
    // Items found in the field may be dismantled automatically; all others are kept.
    const bool isFound = type < ItemNews::ToKeep;
    const int news = isFound ? type : type - ItemNews::ToKeep;
    const int gained = GainOf(news, before, item->qtx);

    const bool isOutOfBox = !isFound && OwnState<OpenedBox>().IsJustOpened();
    if (news == ItemNews::Gained || gained > 0) TellGain(*row, *item, before, gained, isOutOfBox);
    if (news == ItemNews::Gained)
        AddItem(item);
    else if (news != ItemNews::RefreshOnly)
        UpdateHeld(*item, before);
    ShowItemChange(*row);

    if (isFound && game.CheckCanAutoDecompTarget(game.autoDecompData, row, item) && gained > 0)
        game.networkMain->SendItemScrapBundle({&item->unique, 1}, {&gained, 1}, ScrapBy::Itself);
}

// Whether the item was removed because its time was over, not because it was sold, stored or thrown away.
static bool HasExpired(const ItemLiveData_New& item) {
    constexpr int64_t ClocksDiffer = 5; // in seconds: the clocks of client and server may differ this much
    return item.delTimeStemp <= Game().GetTImestampNowRealTime() + ClocksDiffer;
}
void ItemPackets::ReceiveItemDel(const SP_Item_Del& packet) {
    GameMain& game = Game();
    const bool isInBag = packet.iType == ItemPlace::Bag;
    if (!isInBag && packet.iType != ItemPlace::Storage) return;
    const uint64_t unique = packet.u64ItemUnique;
    const auto held = (isInBag ? game.inventoryItems_New : game.warehouseItems_New).Get(unique);
    if (!held) return Log::Info("ItemDelete Error : 없는 아이템을 지웠다?..");
    if (isInBag)
        game.SetItemCount(unique, packet.i32Count);
    else
        game.SetStoredCount(unique, packet.i32Count);
    const _TextData_ItemInfo_New* row = Items().Find(packet.iItemIndex);
    const bool isLent = row && row->iItem_UsageType != 0; // an item that the player only has for a limited time
    if (packet.iResult == 0 && isLent && HasExpired(*held))
        GameScreen::Toast(row->NameInText() + Words("UI.FIXED.TERM.ITEM.DISAPPEAR"));
}

void ItemPackets::ReceiveItemInven(const SP_Item_Inven& packet) {
    const std::vector<ItemInfo_New> items(packet.ItemLiveData.begin(), packet.ItemLiveData.end());
    Game().InvenItemUpdate_New(items);
}

static const Receives<&ItemPackets::ReceiveItem, &ItemPackets::ReceiveItemDel, &ItemPackets::ReceiveItemInven>
    itemStoreMessages;
