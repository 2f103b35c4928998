// The equipment that the own character wears. To replace a piece, the old one is taken off first, then the new one is
// put on.
#include "handlers/items/ItemPackets.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Items.h"
#include "protocol/SeenClothes.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/UICon_EquipMent.h"
#include "ui/items/UICon_Item_Detail.h"
#include "world/Clothes.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Called when an item is put on or taken off. The window itself compares the id, so details of
// another item can stay open.
void CloseDetails(uint64_t unique) {
    if (const auto detail = Opened<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail))
        detail->Close_If_ThisUnique(unique);
}

// The last step of putting on and taking off: the displays are refreshed only after the worn items
// and the stats have changed.
void ShowChange(const char* sound) {
    Game().UpdateItem();
    Game().SoundEffect(sound);
}

// Every class other than Accessory and Tool ends up on the general tab.
UICon_EquipMent::InfoType TabOf(int item) {
    switch (ItemClassType{Items().GetItemClassType(item)}) {
    case ItemClassType::Accessory: return UICon_EquipMent::Jewellery;
    case ItemClassType::Tool: return UICon_EquipMent::Tools;
    default: return UICon_EquipMent::Equipped;
    }
}
} // namespace

void ItemPackets::RecieveMyEquip(const SP_myEquip& packet) {
    GameMain& game = Game();
    const uint64_t unique = packet.u64ItemUnique;
    const auto item = game.inventoryItems_New.Get(unique);
    // The two logged texts say that an item was put on that doesn't exist, or that was already
    // worn. In both cases nothing is changed.
    if (!item) return Log::Info("myEquipResult Error : 없는 아이템을 입었다..");
    if (game.equipedItem.Contains(unique)) return Log::Info("myEquipResult Error : 입고있는 아이템을 입었다..");
    const auto place = static_cast<ItemEquipPos_New>(packet.iEquipPos);
    // The preset in use is changed along with the worn items, so that it still has this piece when
    // the player returns to it. If no such preset exists, only equipedItem changes.
    if (auto* set = game.equipedSet_New.Find(game.applyingItemSet)) set->Set(unique, place);
    game.equipedItem.Set(unique, place);
    CloseDetails(unique);
    Game()._FieldObjectManage->StatUpdate_New(packet.balanceInfo);
    // Turns an open window to the tab where the new piece is found.
    if (const auto window = Opened<UICon_EquipMent>(enum_UICon::UICon_EquipMent))
        window->Click_InfoType(TabOf(item->index));
    ShowChange("Sound_Item_Equip");
}

// The reverse of RecieveMyEquip: the item must exist and be worn, and it leaves both the preset in
// use and equipedItem.
void ItemPackets::ReceiveMyDequip(const SP_myDequip& packet) {
    GameMain& game = Game();
    const uint64_t unique = packet.u64ItemUnique;
    const auto item = game.inventoryItems_New.Get(unique);
    if (!item) return Log::Info("myDequipResult Error : 없는 아이템을 벗었다..");
    if (!game.equipedItem.Contains(unique)) return Log::Info("myDequipResult Error : 안입고 있는 아이템을 벗었다..");
    if (auto* set = game.equipedSet_New.Find(game.applyingItemSet)) set->Remove(unique);
    game.equipedItem.Remove(unique);
    // Clears the selection in the item list.
    UIManager::instance->Select_ListItem(nullptr);
    CloseDetails(unique);
    Game()._FieldObjectManage->StatUpdate_New(packet.balanceInfo);
    ShowChange("Sound_Item_Unequip");
}

void ItemPackets::ReceiveEquipSet(const SP_Equip_Set& packet) {
    // The refusal is tested first, so the player hears of it even if the preset is unknown. An
    // unknown preset without a refusal is ignored silently.
    if (TellIfRefused(packet.iResult) || !Game().equipedSet_New.Contains(packet.iSetNum)) return;
    // The stats from the message are applied after the change of equipment, so the server's values
    // stand at the end.
    EquipSet(packet.iSetNum);
    Game()._FieldObjectManage->StatUpdate_New(packet.balanceInfo);
}

// --- Other characters

// The packet has a fixed place for each part of the body, so the place of an item is known even if the item isn't.
static ShownItems Shown(const PC_Info& info) {
    ShownItems shown;
    for (int i = 0; i < info.ItemLiveData.Count(); ++i) {
        const ItemInfo& worn = info.ItemLiveData[i];
        // Index 0 marks an empty place. With the indexes 0 and 700, the first is skipped and 700
        // goes to the place that SeenPlaces names at position 1.
        if (worn.index == 0) continue;
        // A new record with only the index and the reinforcement; it has no unique id and serves
        // for display only.
        const auto item = std::make_shared<ItemLiveData_New>();
        item->index = worn.index;
        item->reinforcement = worn.reinforcement;
        // SeenPlaces must have an entry for each position in ItemLiveData, and PlaceOf must know
        // that entry.
        shown.Set(*Clothes::PlaceOf(ToInt(SeenPlaces.at(static_cast<size_t>(i)))), item);
    }
    return shown;
}

void ItemPackets::ReceiveAllEquip(const SP_AllEquip& packet) {
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(packet.uFieldUnique);
    // A character who has already left the field is ignored silently, while an object of another
    // kind is logged as an error.
    if (!object) return;
    const Ref<PC> player = object.As<PC>();
    if (!player) return Log::Error("not equipable chracter :{}", packet.uFieldUnique);
    player->ShowEquipment(Shown(packet._PcInfo));
}

void ItemPackets::ReceiveDequip(const SP_Dequip& packet) {
    const _TextData_ItemInfo_New* row = Items().Find(packet.iIndex);
    // This message names only the item, so its place comes from the item table, unlike in
    // ReceiveAllEquip. For an unknown item there is no place, and nothing is taken off.
    const auto place = row ? Clothes::PlaceOf(row->iItem_EquipLoc) : std::nullopt;
    const Ref<PC> player = Game()._FieldObjectManage->liveFieldDic.Get(packet.dwFieldUnique).As<PC>();
    if (!place || !player) return;
    // The reduced set goes through ShowEquipment, as a full set does, instead of being changed
    // inside the player.
    ShownItems left = player->equipedDisplay;
    left.Remove(*place);
    player->ShowEquipment(left);
}

static const Receives<&ItemPackets::RecieveMyEquip, &ItemPackets::ReceiveMyDequip, &ItemPackets::ReceiveEquipSet,
                      &ItemPackets::ReceiveAllEquip, &ItemPackets::ReceiveDequip>
    equipmentMessages;
