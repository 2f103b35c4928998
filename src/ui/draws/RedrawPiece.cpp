#include "ui/draws/RedrawPiece.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Growth.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/growth/class_SinSuEff.h"
#include "ui/growth/StatUnit.h"
#include "ui/growth/guardians/Spirits.h"

namespace {
void AddStat(RedrawPiece& piece, int stat, int value) {
    if (stat != 0) piece.Stats.Add({stat, value});
}
std::optional<RedrawPiece> Of(const Spirits& kind, AtlasType atlas, int index) {
    const std::optional<Spirit> spirit = kind.Find(index);
    if (!spirit) return {};
    RedrawPiece piece{spirit->Grade, spirit->Attack, spirit->Name, spirit->Icon, atlas, {140, 200}, false, {}};
    piece.IsHeld = kind.Held(index).has_value();
    for (const class_SinSuEff& effect : spirit->Effects) {
        if (effect.iStat == 0) break;
        AddStat(piece, effect.iStat, effect.iVer);
    }
    return piece;
}
const auto& Tablets() {
    return TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each;
}
const auto& ZodiacStones() {
    return TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo;
}
} // namespace

std::optional<RedrawPiece> RedrawPiece::Of(ConfirmType kind, int index) {
    switch (kind) {
    case ConfirmType::Sinsu: return ::Of(Spirits::Guardians(), AtlasType::BundleSinsu, index);
    case ConfirmType::Transform: return ::Of(Spirits::Transforms(), AtlasType::BundleTransform, index);
    case ConfirmType::Mapae: {
        const auto* row = Tablets().Get(index);
        if (!row) return {};
        RedrawPiece piece{
            row->iMapae_Rank, 0, row->strMapae_Name, row->strMapae_Icon, AtlasType::BundleMapae, {100, 100}, false, {}};
        piece.IsHeld = Game().dicMapae_HoldData.Contains(index);
        for (int i = 0; i < row->iMapae_Stat.Count() && row->iMapae_Stat[i] != 0; ++i)
            AddStat(piece, row->iMapae_Stat[i], row->iMapae_StatValue[i]);
        return piece;
    }
    case ConfirmType::ZodiacStone: {
        const auto* row = ZodiacStones().Get(index);
        if (!row) return {};
        RedrawPiece piece{row->iGrade, 0, row->strZodiacName, row->strIconName, AtlasType::BundleUIAtlas, {250, 400},
                          false,       {}};
        piece.IsHeld = Game().Dic_Zodiac_HoldData.Contains(index);
        for (int i = 0; i < row->iSetStatus.Count() && row->iSetStatus[i] != 0; ++i)
            AddStat(piece, row->iSetStatus[i], row->iSetStatus_Value[i]);
        return piece;
    }
    default: return {};
    }
}
List<int> RedrawPiece::All(ConfirmType kind) {
    switch (kind) {
    case ConfirmType::Sinsu: return Spirits::Guardians().All();
    case ConfirmType::Transform: return Spirits::Transforms().All();
    case ConfirmType::Mapae: return Tablets().Keys();
    case ConfirmType::ZodiacStone: return ZodiacStones().Keys();
    default: return {};
    }
}
ConfirmType RedrawPiece::KindOf(GachaType drawn) {
    switch (drawn) {
    case GachaType::MAPAE: return ConfirmType::Mapae;
    case GachaType::SUHO: return ConfirmType::Sinsu;
    case GachaType::ZODIAC: return ConfirmType::ZodiacStone;
    case GachaType::TRANSFORM: return ConfirmType::Transform;
    default: return ConfirmType::Null;
    }
}

void RedrawPiece::ShowStats(const List<std::pair<int, int>>& stats, const Ref<Text>& names, const Ref<Text>& values) {
    std::string left, right;
    for (const auto& [stat, value] : stats) {
        if (stat == 0) break;
        const auto [name, unit] = NameAndUnit(stat);
        left += name + "\n";
        right += StatAmount(value, unit) + "\n";
    }
    names->SetText(left);
    values->SetText(right);
}
