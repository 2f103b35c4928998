#include "ui/draws/Drawn.h"

#include "game/GameMain.h"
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

std::optional<Drawn> Drawn::Of(GachaType type, int index, bool isBound) {
    constexpr AtlasType Icons = AtlasType::BundleIconAtlas;
    switch (type) {
    case GachaType::ZODIAC:
        if (const auto* row = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index))
            return Drawn{
                row->iGrade, row->strZodiacName, row->strStoneImageName, AtlasType::BundleUIAtlas, {256, 256}, 0.8f, 0,
                16};
        // Eight stones are drawn as the same kind.
        if (const auto* row = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(index))
            return Drawn{row->iES_Grade, row->strES_Name, row->strES_Icon, Icons, {200, 200}, 1, 0, 6};
        break;
    case GachaType::SUHO:
        if (const auto* row = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.Get(index))
            return Drawn{row->iSinSu_Class,
                         row->strSinSu_Name,
                         row->strSinSu_Icon,
                         AtlasType::BundleSinsu,
                         {140, 200},
                         1.4f,
                         10,
                         9};
        break;
    case GachaType::MAPAE:
        if (const auto* row = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index))
            return Drawn{
                row->iMapae_Rank, row->strMapae_Name, row->strMapae_Icon, AtlasType::BundleMapae, {200, 200}, 1, 0, 15};
        break;
    case GachaType::TRANSFORM:
        if (const auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index))
            return Drawn{row->iTransform_Class,
                         row->strTransform_Name,
                         row->strTransform_Icon,
                         AtlasType::BundleTransform,
                         {140, 200},
                         1.6f,
                         5,
                         12};
        break;
    case GachaType::ITEM:
    case GachaType::ALCHEMY:
        if (const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index))
            return Drawn{row->iItem_ItemRank, row->GetName(isBound), row->strItem_Sprite, Icons, {200, 200}, 1, 0, 2};
        break;
    case GachaType::GEM:
        if (const _TextData_Gem* row = TextDataHolder::GetTextData_GemInfo().m_dict_Gem.Get(index))
            return Drawn{row->iRank, row->strName, row->strIcon, Icons, {200, 200}, 1, 30, 19};
        break;
    case GachaType::Emblem:
        if (const auto* row = TextDataHolder::GetTextData_EmblemInfo().m_dict_emblem.Get(index))
            return Drawn{row->iRank, row->strName, row->strIcon, Icons, {200, 200}, 1, 30, 20};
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
    constexpr int BoundItem = 18;
    const bool isItem = type == GachaType::ITEM || type == GachaType::ALCHEMY;
    Game().networkMain->SendSystemChat(isItem && jar && jar->IsBoundType(1) ? BoundItem : drawn->News, index, 0);
}
