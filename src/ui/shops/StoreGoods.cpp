#include "ui/shops/StoreGoods.h"

#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "protocol/HuntingGrounds.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/shops/GoodsKinds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

const _TextData_ItemInfo_New* StoreGoods::ItemOf(int goods) {
    const auto* row = TextDataHolder::GetTextData_NPCShopInfo().Find(goods);
    return row ? TextDataHolder::GetTextData_ItemInfo().Find(row->iNPCShop_ItemIndex) : nullptr;
}

// --- Which goods a store shows, and in what order

// Gear of hunting grounds is offered only to its own class.
static bool IsForOwnClass(const _TextData_ItemInfo_New* item) {
    const bool isSuit = item && item->IsEquipment() && item->iItem_UseLimitLevel >= FirstGround;
    return !isSuit || item->IsForOwnClass();
}

// The goods for the player's own hunting ground come first, then the gear for the next one, then everything else, and
// last the books for other classes.
enum class GoodsOrder { ForNow, ForLater, Others, ForOthers };
static GoodsOrder OrderOfGear(const _TextData_ItemInfo_New& gear, int level) {
    if (gear.iItem_UseLimitLevel < FirstGround) return GoodsOrder::Others;
    const int ground = GroundForLevel(gear.iItem_UseLimitLevel);
    if (ground == GroundForLevel(level)) return GoodsOrder::ForNow;
    return ground == GroundForLevel(level + LevelsOfGround) ? GoodsOrder::ForLater : GoodsOrder::Others;
}
// Only the best potion that the player can already use comes first.
static GoodsOrder OrderOfPotion(const _TextData_ItemInfo_New& potion, int level, const List<int>& all) {
    const auto isBetter = [&](int goods) {
        const _TextData_ItemInfo_New* other = StoreGoods::ItemOf(goods);
        return other && IsBetterPotion(*other, potion, level);
    };
    const bool suits = potion.iItem_RegistLimitLevel >= FirstGround && potion.iItem_RegistLimitLevel <= level;
    return suits && std::ranges::none_of(all, isBetter) ? GoodsOrder::ForNow : GoodsOrder::Others;
}
static GoodsOrder OrderOfGoods(int goods, int level, const List<int>& all) {
    const _TextData_ItemInfo_New* item = StoreGoods::ItemOf(goods);
    if (!item) return GoodsOrder::Others;
    if (item->IsEquipment()) return OrderOfGear(*item, level);
    if (item->CheckCanPotionRegist()) return OrderOfPotion(*item, level, all);
    const bool isForOthers = item->iItem_DetailType == ToInt(ItemDetailType::Skill_Book) && !item->IsForOwnClass();
    return isForOthers ? GoodsOrder::ForOthers : GoodsOrder::Others;
}

List<int> StoreGoods::SoldBy(int npc) {
    List<int> all;
    for (const auto& [id, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
        if (goods->IsSoldBy(npc)) all.Add(id);
    return all;
}
List<int> StoreGoods::Of(int npc) {
    List<int> all = SoldBy(npc);
    all.RemoveAll([](int id) { return !IsForOwnClass(ItemOf(id)); });
    const Ref<PC> own = OwnCharacter();
    const int level = own ? own->level : 1;
    std::map<int, GoodsOrder> order;
    for (const int id : all) order[id] = OrderOfGoods(id, level, all);
    std::ranges::stable_sort(all, {}, [&](int id) { return order[id]; });
    return all;
}

// --- Kinds

std::string StoreGoods::NameOf(Kind kind) {
    static constexpr std::array Names{"UI.STORE.KIND.ALL",     "UI.STORE.KIND.WEAPON",   "UI.STORE.KIND.ARMOUR",
                                      "UI.STORE.KIND.JEWELRY", "UI.STORE.KIND.RECOVERY", "UI.STORE.KIND.BOOK",
                                      "UI.STORE.KIND.CHARM",   "UI.STORE.KIND.MATERIAL", "UI.STORE.KIND.OTHER"};
    return Words(Names[static_cast<size_t>(kind)]);
}

std::string StoreGoods::TaxLine() {
    return NamedText(Words("SYSTEM.BASIC.LOCALTAX"), TaxText(Game().itax_NpcShop));
}

static StoreGoods::Kind KindOfGear(const _TextData_ItemInfo_New& gear) {
    const ItemEquipPos_New place{gear.iItem_EquipLoc};
    const bool isHeld = place == ItemEquipPos_New::ITEM_POS_WEAPON || place == ItemEquipPos_New::ITEM_POS_SUB_WEAPON;
    if (isHeld) return StoreGoods::Kind::Weapon;
    const bool isArmour = ClassOfItem(ItemDetailType{gear.iItem_DetailType}) == ItemClassType::Armour;
    return isArmour ? StoreGoods::Kind::Armour : StoreGoods::Kind::Jewelry;
}
StoreGoods::Kind StoreGoods::KindOf(int goods) {
    using enum Kind;
    const _TextData_ItemInfo_New* item = ItemOf(goods);
    if (!item) return Other;
    if (item->IsEquipment()) return KindOfGear(*item);
    switch (static_cast<ItemDetailType>(item->iItem_DetailType)) {
    case ItemDetailType::HEALTHPOTION:
    case ItemDetailType::MANAPOTION:
    case ItemDetailType::STATGAINER:
    case ItemDetailType::Food: return Recovery;
    case ItemDetailType::Skill_Book: return Book;
    case ItemDetailType::Teleport_Charm:
    case ItemDetailType::Special_Charm:
    case ItemDetailType::TransForm_Charm:
    case ItemDetailType::Sinsu_Charm: return Charm;
    default: return item->iItem_EquipType == ToInt(enum_Item_EquipType::ETC) ? Material : Other;
    }
}
