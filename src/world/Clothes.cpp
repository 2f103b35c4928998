/*
 * Turns items into the look of a figure. Own collects what the player's character shows, in the
 * form that Of takes; Of then has PieceOf choose the picture, grade and shine of an item. Both Of
 * and PlaceOf rely on one table of body places.
 */
#include "world/Clothes.h"

#include "art/RankLooks.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/SeenClothes.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/OlderWindows.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

namespace {
struct Place {
    ItemEquipPos_New Worn;
    ItemEquipPos Shown;
    WornPlace On;
};
constexpr Place places[]{
    {ItemEquipPos_New::ITEM_POS_CAP, ItemEquipPos::cap, WornPlace::Cap},
    {ItemEquipPos_New::ITEM_POS_TOP, ItemEquipPos::chest, WornPlace::Top},
    {ItemEquipPos_New::ITEM_POS_BOTTOM, ItemEquipPos::leg, WornPlace::Bottom},
    {ItemEquipPos_New::ITEM_POS_SHOES, ItemEquipPos::shoes, WornPlace::Shoes},
    {ItemEquipPos_New::ITEM_POS_WEAPON, ItemEquipPos::weapon, WornPlace::Weapon},
    {ItemEquipPos_New::ITEM_POS_SUB_WEAPON, ItemEquipPos::shield, WornPlace::Shield},
    {ItemEquipPos_New::ITEM_POS_SHOULDER, ItemEquipPos::shoulder, WornPlace::Shoulders},
    {ItemEquipPos_New::ITEM_POS_GLOVE, ItemEquipPos::gloves, WornPlace::Gloves},
};
} // namespace

std::string Clothes::HeroOf(int character) {
    const auto* row = TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.Get(character);
    return row ? row->strPC_Spine : "";
}

std::optional<ItemEquipPos> Clothes::PlaceOf(int equipLoc) {
    for (const Place& place : places)
        if (static_cast<int>(place.Worn) == equipLoc) return place.Shown;
    return std::nullopt;
}

WornPiece Clothes::PieceOf(const ItemLiveData_New& item) {
    const _TextData_ItemInfo_New* row = Items().Find(item.index);
    const auto part = row ? Game()._FieldObjectManage->itemManage.GetPcPart(row->strItem_Prefab) : nullptr;
    // Covers an unknown item too, as part is null without a row; past this line row can be used
    // unchecked.
    if (!part) return {};
    WornPiece piece = WornPiece::Named(part->Controller.empty() ? row->strItem_Prefab : part->Controller);
    if (piece.Is == WornPiece::Shape::Usual) return piece;
    piece.Grade = static_cast<uint8_t>(std::clamp(row->iItem_ItemRank, 0, bestRank));
    constexpr int Brightest = 3;
    constexpr int ShinesFrom = 5, Brighter = 3; // steps of enhancement: for the first shine, and for each further one
    // Steps 5 to 7 give shine 1, 8 to 10 give 2, and from 11 on it stays at 3: 14 would give 1 + 9
    // / 3 = 4, which min cuts.
    if (item.reinforcement >= ShinesFrom)
        piece.Shine = static_cast<uint8_t>(std::min(Brightest, 1 + (item.reinforcement - ShinesFrom) / Brighter));
    return piece;
}

Wear Clothes::Of(const ShownItems& items) {
    Wear wear = Wear::Nothing();
    // A place missing from items keeps the bare look of Nothing, while one listed with a null item
    // gets the default piece, as an unknown item does.
    for (const Place& place : places)
        if (const auto* item = items.Find(place.Shown)) wear[place.On] = *item ? PieceOf(**item) : WornPiece();
    return wear;
}

ShownItems Clothes::Own() {
    ShownItems shown;
    const auto seen = SeenClothes([](ItemEquipPos_New place) { return Game().WornAt(place); });
    // The dereference needs a row in places for every SeenPlaces entry that holds an item; an id
    // of 0 leaves its place out, so Of keeps it bare.
    for (size_t i = 0; i < seen.size(); ++i)
        if (seen[i] != 0) shown.Set(*PlaceOf(ToInt(SeenPlaces[i])), Game().inventoryItems_New.Get(seen[i]));
    return shown;
}
