/*
 * Turns a kind of draw and an index into the data for a result card. Drawn::Of picks the lookup
 * for the kind; each lookup reads its own table and gives an empty result for an unknown index.
 * The fields that a lookup doesn't set keep the defaults of Drawn, such as a size of 200 by 200.
 * GradeOf and TellAll build on Of, so a kind added there works for them, too, while Drawn::All has
 * its own choice by kind.
 */
#include "ui/draws/Drawn.h"

#include "game/GameMain.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/RedrawPiece.h"
#include "ui/draws/ShownDraw.h"
#include "ui/growth/guardians/Spirits.h"

namespace {
using News = enum_SystemMsgType;
using Found = std::optional<Drawn>; // empty if the table has no row with that index
constexpr AtlasType Icons = AtlasType::BundleIconAtlas;
constexpr Vector2 Upright{140, 200};

// Draws count the older eight stones as the same kind.
Found Stone(int index) {
    const auto* row = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index);
    // The newer table goes first, so an index that is in both gives the newer stone. A result from
    // the older table brings its own message, EightStornCombine, and not ZodiacGacha.
    if (!row) return Drawn::EightStone(index);
    return Drawn{.Grade = row->iGrade,
                 .Name = row->strZodiacName,
                 .Icon = row->strStoneImageName,
                 .Atlas = AtlasType::BundleUIAtlas,
                 .News = News::ZodiacGacha,
                 .Size = {256, 256},
                 .Scale = 0.8f};
}
// card: what doesn't depend on which one it is.
Found DrawnSpirit(const Spirits& kind, int index, Drawn card) {
    // The caller fills in atlas, message, size and position, and this adds grade, name and icon.
    // card is taken by value, so it can be completed and returned without touching anything of the
    // caller's.
    const std::optional<Spirit> spirit = kind.Find(index);
    if (!spirit) return {};
    card.Grade = spirit->Grade;
    card.Name = spirit->Name;
    card.Icon = spirit->Icon;
    return card;
}
Found Guardian(int index) {
    return DrawnSpirit(
        Spirits::Guardians(), index,
        {.Atlas = AtlasType::BundleSinsu, .News = News::SinsuGacha, .Size = Upright, .Scale = 1.4f, .Up = 10});
}
Found Tablet(int index) {
    const auto* row = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
    if (!row) return {};
    return Drawn{row->iMapae_Rank, row->strMapae_Name, row->strMapae_Icon, AtlasType::BundleMapae, News::MapaeGacha};
}
Found Form(int index) {
    return DrawnSpirit(
        Spirits::Transforms(), index,
        {.Atlas = AtlasType::BundleTransform, .News = News::TransformGacha, .Size = Upright, .Scale = 1.6f, .Up = 5});
}
// isBound changes nothing but the name; grade and icon are the same for bound and unbound things.
Found Thing(int index, bool isBound) {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!row) return {};
    return Drawn{row->iItem_ItemRank, row->GetName(isBound), row->strItem_Sprite, Icons, News::ItemGacha};
}
template <typename Row>
Found Jewel(const Row* row, enum_SystemMsgType news) {
    if (!row) return {};
    return Drawn{
        .Grade = row->iRank, .Name = row->strName, .Icon = row->strIcon, .Atlas = Icons, .News = news, .Up = 30};
}
} // namespace

// Results of the jar are ordinary items and share their lookup. isBound matters just for those two
// kinds and is ignored for the rest.
std::optional<Drawn> Drawn::Of(GachaType type, int index, bool isBound) {
    switch (type) {
    case GachaType::ZODIAC: return Stone(index);
    case GachaType::SUHO: return Guardian(index);
    case GachaType::MAPAE: return Tablet(index);
    case GachaType::TRANSFORM: return Form(index);
    case GachaType::ITEM:
    case GachaType::ALCHEMY: return Thing(index, isBound);
    case GachaType::GEM: return Jewel(TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Get(index), News::GemGacha);
    case GachaType::Emblem:
        return Jewel(TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Get(index), News::EmblemGacha);
    default: return {};
    }
}
List<int> Drawn::All(GachaType type) {
    switch (type) {
    case GachaType::ITEM:
    case GachaType::ALCHEMY: return TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Keys();
    case GachaType::GEM: return TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Keys();
    case GachaType::Emblem: return TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Keys();
    // The kinds without a case here are left to RedrawPiece, which has its own numbering of kinds,
    // hence the conversion.
    default: return RedrawPiece::All(RedrawPiece::KindOf(type));
    }
}
std::optional<Drawn> Drawn::EightStone(int index) {
    const auto* row = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(index);
    if (!row) return {};
    return Drawn{row->iES_Grade, row->strES_Name, row->strES_Icon, Icons, News::EightStornCombine};
}
// An unknown index gives 0, which is below Good, Great and FirstWithEffect, so comparisons with
// them need no extra check.
int Drawn::GradeOf(GachaType type, int index) {
    const std::optional<Drawn> drawn = Of(type, index);
    return drawn ? drawn->Grade : 0;
}
void Drawn::TellAll(const ShownDraw& draw, int index) {
    if (draw._SummonType == SummonType::Redraw) return; // all have heard of the first draw
    const std::optional<Drawn> drawn = Of(draw.enGacha_Type, index);
    // An unknown index is dropped here along with the lower grades. Of is called without isBound,
    // as only the grade and the message are used, and the name isn't sent.
    if (!drawn || drawn->Grade < Great) return;
    // For a bound draw the message for bound items replaces the one of the kind, whatever the kind
    // is.
    const enum_SystemMsgType news = draw.IsBound ? enum_SystemMsgType::ItemGachaBound : drawn->News;
    Game().networkMain->SendSystemChat(ToInt(news), index, 0);
}
