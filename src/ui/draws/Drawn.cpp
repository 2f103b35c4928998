#include "ui/draws/Drawn.h"

#include "game/GameMain.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/UICon_Alchemy.h"
#include "ui/framework/OpenWindows.h"

static constexpr enum_SystemMsgType EmblemNews{20}; // which the messages have no name for

std::optional<Drawn> Drawn::Of(GachaType type, int index, bool isBound) {
    using enum enum_SystemMsgType;
    constexpr AtlasType Icons = AtlasType::BundleIconAtlas;
    constexpr Vector2 Upright{140, 200};
    switch (type) {
    case GachaType::ZODIAC:
        if (const auto* row = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index))
            return Drawn{.Grade = row->iGrade,
                         .Name = row->strZodiacName,
                         .Icon = row->strStoneImageName,
                         .Atlas = AtlasType::BundleUIAtlas,
                         .News = ZodiacGacha,
                         .Size = {256, 256},
                         .Scale = 0.8f};
        // Eight stones are drawn as the same kind.
        if (const auto* row = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(index))
            return Drawn{row->iES_Grade, row->strES_Name, row->strES_Icon, Icons, EightStornCombine};
        break;
    case GachaType::SUHO:
        if (const auto* row = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(index))
            return Drawn{.Grade = row->iSinSu_Class,
                         .Name = row->strSinSu_Name,
                         .Icon = row->strSinSu_Icon,
                         .Atlas = AtlasType::BundleSinsu,
                         .News = SinsuGacha,
                         .Size = Upright,
                         .Scale = 1.4f,
                         .Up = 10};
        break;
    case GachaType::MAPAE:
        if (const auto* row = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index))
            return Drawn{row->iMapae_Rank, row->strMapae_Name, row->strMapae_Icon, AtlasType::BundleMapae, MapaeGacha};
        break;
    case GachaType::TRANSFORM:
        if (const auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index))
            return Drawn{.Grade = row->iTransform_Class,
                         .Name = row->strTransform_Name,
                         .Icon = row->strTransform_Icon,
                         .Atlas = AtlasType::BundleTransform,
                         .News = TransformGacha,
                         .Size = Upright,
                         .Scale = 1.6f,
                         .Up = 5};
        break;
    case GachaType::ITEM:
    case GachaType::ALCHEMY:
        if (const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index))
            return Drawn{row->iItem_ItemRank, row->GetName(isBound), row->strItem_Sprite, Icons, ItemGacha};
        break;
    case GachaType::GEM:
        if (const _TextData_Gem* row = TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Get(index))
            return Drawn{.Grade = row->iRank,
                         .Name = row->strName,
                         .Icon = row->strIcon,
                         .Atlas = Icons,
                         .News = GemGacha,
                         .Up = 30};
        break;
    case GachaType::Emblem:
        if (const auto* row = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Get(index))
            return Drawn{.Grade = row->iRank,
                         .Name = row->strName,
                         .Icon = row->strIcon,
                         .Atlas = Icons,
                         .News = EmblemNews,
                         .Up = 30};
        break;
    default: break;
    }
    return std::nullopt;
}
int Drawn::GradeOf(GachaType type, int index) {
    const std::optional<Drawn> drawn = Of(type, index);
    return drawn ? drawn->Grade : 0;
}
void Drawn::TellAll(GachaType type, int index) {
    const std::optional<Drawn> drawn = Of(type, index);
    if (!drawn || drawn->Grade < Great) return;
    const auto jar = Visible<UICon_Alchemy>(enum_UICon::UICon_Alchemy);
    const bool isItem = type == GachaType::ITEM || type == GachaType::ALCHEMY;
    const bool isBound = isItem && jar && jar->IsBoundType();
    Game().networkMain->SendSystemChat(ToInt(isBound ? enum_SystemMsgType::ItemGachaBound : drawn->News), index, 0);
}
